using Yearlight.Core.Files;
using Yearlight.Core.Numerics;

namespace Yearlight.Spare.Utils;

public sealed class FileUtilsTests
{
    [Fact]
    public void Bytes_of_an_object_keep_its_numbers_and_types_and_pass_for_nothing_else()
    {
        Lamp[] row = [new Beacon { Place = new Fix64Vector2(0.1f, -3), Reach = Fix64.Half }, new Lamp()];
        byte[] bytes = FileUtils.SerializeToBinary(row)!;
        Lamp[] read = FileUtils.DeserializeWithBinary<Lamp[]>(bytes)!;
        Assert.Equal((row[0].Place, Fix64.Half), (read[0].Place, Assert.IsType<Beacon>(read[0]).Reach));
        Assert.IsType<Lamp>(read[1]);
        Assert.IsType<Beacon>(FileUtils.DeserializeWithBinary<Lamp>(FileUtils.SerializeToBinary(row[0])));
        Assert.IsType<Beacon>(FileUtils.DeserializeWithBinary<object>(FileUtils.SerializeToBinary(row[0])));
        Assert.Throws<InvalidCastException>(() => FileUtils.DeserializeWithBinary<Beacon>(FileUtils.SerializeToBinary(row[1])));
        Assert.All([bytes, [1, 2], "null"u8.ToArray()], static other => Assert.Throws<InvalidCastException>(() => FileUtils.DeserializeWithBinary<Lamp>(other)));
    }

    private class Lamp
    {
        public Fix64Vector2 Place { get; set; }
    }

    private sealed class Beacon : Lamp
    {
        public Fix64 Reach { get; set; }
    }
}
