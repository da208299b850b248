using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Packing;

namespace Yearlight.ContentBuilder;

public sealed class DrawingTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("drawing").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_move_is_drawn_the_same_every_time_and_comes_back_unchanged_from_its_sheet()
    {
        var fighters = new FighterLibrary(ContentFolder.Fighters);
        Patch[][] Draw() => [.. Photographer.Play(fighters.Fighter("raskel"), fighters.Moves("raskel").Move("K1A"), new Shot(80, new(1.5f, 1.5f, .3f, 2.4f)),
            frame => frame is 3 or 4 ? Layers.All : Layers.None).OfType<Sprite>().Select(PatchCutter.Cut)];
        var (first, second) = (new PatchSheet(), new PatchSheet());
        foreach (var picture in Draw()) first.Add(picture);
        foreach (var picture in Draw()) second.Add(picture);

        var (width, height, pixels, pictures) = first.Pack();
        string file = Path.Combine(_folder, "sheet.png");
        PngFile.Write(file, width, height, pixels);
        var read = PngFile.Read(file);

        Assert.Equal(pixels, second.Pack().Pixels);
        Assert.Equal(pixels, read.Pixels);
        var again = new PatchSheet();
        foreach (var picture in PatchSheet.Unpack(read.Width, read.Pixels, pictures, 1)) again.Add(picture);
        Assert.Equal(pixels, again.Pack().Pixels);
    }

    [Theory]
    [InlineData("raskel")]
    [InlineData("borum")]
    public void A_canvas_has_room_for_all_that_its_figure_shows(string id)
    {
        var fighters = new FighterLibrary(ContentFolder.Fighters);
        var (fighter, pose) = (fighters.Fighter(id), fighters.Moves(id).Move("K1A").At(4));
        var bones = Stance.Of(fighter, pose);
        var shot = new Shot(160, new(2, 2, .5f, 2.6f));
        var scene = Tailor.Dress(fighter, shot.View(pose[Channel.Lens]), bones, pose, new Drapery(fighter).Follow(bones, pose));

        byte[] Draw(int margin)
        {
            using var canvas = new DepthCanvas(scene, margin);
            return Ink.Draw(canvas, shot.Samples, shot.ScaledLighting, fighter.Painter(canvas, bones, pose.Face, 0)).Pixels;
        }

        const int wholeView = 9999;
        Assert.Equal(Draw(wholeView), Draw(Ink.Reach(shot.ScaledLighting, shot.Samples)));
    }

    [Fact]
    public void Every_blow_is_on_its_way_in_its_first_picture()
    {
        var fighters = new FighterLibrary(ContentFolder.Fighters);
        foreach (string id in fighters.Ids.Where(id => fighters.Moves(id).Moves.ContainsKey("K1A")))
            Assert.All(new DrawingPlan(fighters.Fighter(id), fighters.Moves(id).Moves.Values).Clips.Where(clip => clip.Move.Hits.Count > 0), clip =>
                Assert.NotEqual(clip.Move.Name.EndsWith("_AIR", StringComparison.Ordinal) ? "jump" : "idle", clip.Figures[0].Move.Name));
    }
}
