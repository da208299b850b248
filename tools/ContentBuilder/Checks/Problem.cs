namespace Yearlight.ContentBuilder.Checks;

/// <summary>Something in the data that would hang a match, hit nothing or do something else than its author meant.</summary>
/// <param name="File">The file to open, below the content folder.</param>
/// <param name="Place">The clip or group.</param>
/// <param name="Mend">What to do about it.</param>
public sealed record Problem(string File, string Place, string What, string Mend)
{
    public override string ToString() => $"content/{File}: {Place}: {What}. {Mend}.";
}
