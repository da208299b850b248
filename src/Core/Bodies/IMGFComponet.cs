namespace Yearlight.Core.Bodies;

/// <summary>Something that takes part in a logic frame.</summary>
public interface IMGFComponet
{
    void Render();
}
