namespace Yearlight.ContentBuilder.Bundles;

/// <summary>How the game asks for the pictures that belong to an id.</summary>
public static class AssetNames
{
    public static string Face(string fighter) => "face_" + fighter;

    public static string FightFace(string fighter) => "bar_" + fighter;

    public static string Avatar(string fighter) => "AVR_" + fighter;

    public static string Beaten(string fighter) => "beaten_" + fighter;

    public static string Thumb(string stage) => "stage_" + stage;
}
