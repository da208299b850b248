using Yearlight.Battle.Clips;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Battle.Templates;

/// <summary>The clips of a fighter: the drawings of its bundle with the events that stand beside them.</summary>
public static class FighterClips
{
    /// <summary>The clips in the order of the bundle's `clips`. The sheet has to be the one that the figure shows.</summary>
    public static IReadOnlyList<Clip> Load(Bundle bundle, FigureSheet sheet) => Load(bundle, name => sheet.Clips.GetValueOrDefault(name));

    private static List<Clip> Load(Bundle bundle, Func<string, Clip?> drawing)
    {
        List<ClipFile> files = bundle.Get<List<ClipFile>>("clips")
            ?? throw new InvalidDataException($"The bundle {bundle.Name} lacks clips.json. Build the content again.");
        return files.ConvertAll<Clip>(file => new MarkedClip(file.name, file.fps, file.frames / file.fps, drawing(file.name))
        {
            Markers = [.. file.markers.Select(marker => marker.At(file.fps))],
        });
    }

    /// <summary>A clip of the fight: its time and events, and the drawing that shows it, if there is one.</summary>
    private sealed class MarkedClip(string name, float frameRate, float length, Clip? drawing) : Clip(name, frameRate, length)
    {
        public override void Sample(SceneObject target, float time) => drawing?.Sample(target, time);
    }

    private sealed class ClipFile
    {
        public string name { get; set; } = "";
        public float fps { get; set; } = 30;
        public int frames { get; set; } = 1;
        public List<Marker> markers { get; set; } = [];
    }

    private sealed class Marker
    {
        public int at { get; set; }
        public string? doEvent { get; set; }
        public string? doDefine { get; set; }

        public ClipMarker At(float fps) =>
            doEvent != null ? new ClipMarker(nameof(doEvent), doEvent, ClipTime.OfFrame(at, fps)) : new ClipMarker(nameof(doDefine), doDefine ?? "", ClipTime.OfFrame(at, fps));
    }
}
