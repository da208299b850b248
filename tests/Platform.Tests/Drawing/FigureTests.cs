using System.Numerics;
using Yearlight.Platform.Drawing.Figures;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Objects;

namespace Yearlight.Platform.Drawing;

public sealed class FigureTests : IDisposable
{
    private const string Fighter = """
        {"id":"tarn","pixelsPerUnit":100,"secondColours":true,
         "pictures":[[[0,0,4,4,-2,-8]],[[4,0,2,2,10,-2]]], "lights":[[[0,0,3,3,0,-6]]],
         "clips":{"K1A":{"frames":3,"loops":false,"body":[-0.5,0,0.5,2],"picture":[0,1,1],"light":[-1,0,-1],
          "hand":[[0,1],[1,1],[2,1]],"tip":[[0,1],[0,1],[0,1]],"chest":[[0,1],[0,1],[0,1]],"head":[[0,1],[0,1],[0,1]]}}}
        """;

    private readonly SmallBundle _bundle = new("fighter", Fighter, "figures", "lights", "second-colours");
    private readonly FigureRenderer _figure = new();
    private readonly FigureSheet _sheet;
    private readonly FigureClip _clip;

    public FigureTests()
    {
        _sheet = FigureSheet.Load(_bundle.Bundle);
        _clip = _sheet.Clips["K1A"];
    }

    public void Dispose() => _bundle.Dispose();

    [Fact]
    public void Every_frame_begins_exactly_at_its_thirtieth_and_the_last_one_stays()
    {
        for (int frame = 0; frame < 3; frame++) Assert.Equal(frame, _clip.FrameAt(frame / 30f));
        Assert.Equal(0, _clip.FrameAt(0.99f / 30));
        Assert.Equal(2, _clip.FrameAt(7));
        Assert.Equal(new Vector2(1, 1), _clip.PointsAt(1 / 30f).Hand);
    }

    [Fact]
    public void Sampling_sets_the_whole_pose_also_on_a_part_of_the_object()
    {
        var fighter = new SceneObject("fighter");
        fighter.AddChild(new SceneObject("body", _figure));
        _clip.Sample(fighter, 1 / 30f);
        Assert.Equal((_sheet, 1, 0), (_figure.Sheet, _figure.Picture, _figure.Light));
        _clip.Sample(fighter, 0);
        Assert.Equal((0, -1), (_figure.Picture, _figure.Light));
    }

    [Fact]
    public void A_mirrored_figure_lies_on_the_other_side_of_its_pivot()
    {
        var fighter = new SceneObject("fighter", _figure);
        _clip.Sample(fighter, 2 / 30f);
        Assert.Equal(0.1f, Extent(fighter).X, 0.0001f);
        fighter.Transform.LocalScale = new Vector3(-1, 1, 1);
        fighter.Transform.LocalPosition = new Vector3(5, 1, 0);
        Area mirrored = Extent(fighter);
        Assert.Equal(4.88f, mirrored.X, 0.0001f);
        Assert.Equal(1, mirrored.Y, 0.0001f);
    }

    [Fact]
    public void Second_colours_are_a_picture_of_their_own()
    {
        var fighter = new SceneObject("fighter", _figure);
        _clip.Sample(fighter, 0);
        Run own = Painted(fighter).Runs[0];
        _figure.UsesSecondColours = true;
        Run second = Painted(fighter).Runs[0];
        Assert.NotSame(own.Picture, second.Picture);
        Assert.NotNull(second.Picture.Dye);
        Assert.Equal(own.Picture.ReadBytes(), second.Picture.ReadBytes());
    }

    [Fact]
    public void Dust_stays_where_it_rose_and_settles_after_its_clip_has_ended()
    {
        const string films = """{"dust":{"place":"around","pixelsPerUnit":1,"pictures":[[[0,0,1,1,0,0]]],"lights":[[]]}}""";
        string raising = Fighter.Replace("\"frames\":3,", "\"frames\":3,\"events\":[{\"frame\":1,\"effect\":\"dust\",\"at\":[0,0],\"size\":1,\"life\":6,\"aim\":0}],");
        using var bundle = new SmallBundle([("fighter", raising), ("effects", films)], "figures", "lights", "second-colours", "dust", "dust.glow");
        using var host = new GameHost();
        var fighter = new SceneObject("fighter", _figure);
        host.World.Add(fighter);
        FigureClip clip = FigureSheet.Load(bundle.Bundle).Clips["K1A"];
        Assert.Equal(0, DustAfter(clip, frame: 0, x: 0));
        Assert.Equal(1, DustAfter(clip, frame: 1, x: 0));
        Assert.Equal(1, DustAfter(clip, frame: 2, x: 50));
        Assert.Equal(1, DustAfter(_clip, frame: 0, x: 50));
        host.Loop.Turn(0.3);
        Assert.Equal(0, DustAfter(_clip, frame: 0, x: 50));

        int DustAfter(FigureClip shown, int frame, float x)
        {
            fighter.Transform.LocalPosition = new Vector3(x, 0, 0);
            shown.Show(_figure, frame / 30f);
            host.Loop.Turn(1 / 30.0);
            return Painted(fighter).Vertices.ToArray().Chunk(4).Count(corners => corners[0].Place == new Vector3(0, 0, 0));
        }
    }

    [Fact]
    public void Soles_darken_the_floor_only_where_the_figure_stands_on_it()
    {
        string standing = Fighter.Replace("\"frames\":3,", "\"frames\":3,\"ground\":[[0.5,0,0.4],[],[]],");
        using var bundle = new SmallBundle("fighter", standing, "figures", "lights", "second-colours");
        FigureClip clip = FigureSheet.Load(bundle.Bundle).Clips["K1A"];
        var fighter = new SceneObject("fighter", _figure, new FigureShadow());
        clip.Show(_figure, 0);
        Assert.Equal(1, Contacts());
        _figure.IsOnFloor = false;
        Assert.Equal(0, Contacts());
        _figure.IsOnFloor = true;
        _figure.Footing = (-1, 0.4f);           // the sole stands beside the platform
        Assert.Equal(0, Contacts());
        _figure.Footing = (-1, 1);
        Assert.Equal(1, Contacts());
        clip.Show(_figure, 1 / 30f);
        Assert.Equal(0, Contacts());

        int Contacts() => Painted(fighter).Runs.Where(run => run.Picture == Shapes.Sheet).Sum(run => run.Count);
    }

    private static Brush Painted(SceneObject fighter)
    {
        var world = new World();
        if (fighter.World == null) world.Add(fighter);
        else world = fighter.World;
        var shot = new Shot();
        var brush = new Brush();
        shot.Gather(world);
        shot.Paint(brush, new SceneObject("camera", new Camera()).Get<Camera>()!);
        return brush;
    }

    private static Area Extent(SceneObject fighter)
    {
        Vertex[] corners = Painted(fighter).Vertices.ToArray();
        return Area.Between(corners.Min(c => c.Place.X), corners.Min(c => c.Place.Y), corners.Max(c => c.Place.X), corners.Max(c => c.Place.Y));
    }
}
