namespace Yearlight.Online.Protocol.Messages;

/// <summary>A message that begins with a text.</summary>
public abstract class BaseStringMsg : MsgBase
{
    public string message = "";

    protected internal override void Fields(FieldCodec codec)
    {
        base.Fields(codec);
        codec.Text(ref message);
    }
}
