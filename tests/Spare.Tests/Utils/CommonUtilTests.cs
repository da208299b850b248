using Yearlight.Engine.Models;
using Yearlight.Engine.Utils;
using Yearlight.Platform.Drawing;

namespace Yearlight.Spare.Utils;

public sealed class CommonUtilTests
{
    [Fact]
    public void A_clone_shares_nothing_and_a_copied_object_what_it_refers_to()
    {
        BGMModel model = new() { bgms = { new BGMConfigVO { id = "menu" } } };
        Assert.Equal("menu", CommonUtil.Clone(model)!.bgms[0].id);
        Assert.NotSame(model.bgms[0], CommonUtil.Clone(model)!.bgms[0]);
        Assert.Same(model.bgms, CommonUtil.CloneObject<BGMModel>(model).bgms);
    }

    [Fact]
    public void Maps_and_sets_of_a_clone_find_what_they_hold()
    {
        object lamp = new();
        (Dictionary<object, int> places, HashSet<object> lit) = CommonUtil.Clone(Tuple.Create(new Dictionary<object, int> { [lamp] = 3 }, new HashSet<object> { lamp }))!;
        Assert.Equal(3, places[Assert.Single(lit)]);
        Assert.Contains(Assert.Single(places.Keys), lit);
    }

    [Theory]
    [InlineData("#FF000080", 1, 0.5)]
    [InlineData("0xFF0000800", 1, 1)]
    [InlineData("0", 0, 1)]
    [InlineData("zz", 0, 0)]
    public void Colours_are_read_from_text(string text, float red, float alpha)
    {
        Colour colour = CommonUtil.HexToColor(text);
        Assert.Equal((red, alpha), (colour.R, colour.A), (one, other) => Math.Abs(one.Item1 - other.Item1) + Math.Abs(one.Item2 - other.Item2) < 0.01);
    }
}
