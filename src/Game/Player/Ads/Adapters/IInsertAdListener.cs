namespace Yearlight.Player.Ads.Adapters;

/// <summary>Hears of one ad between two screens.</summary>
public interface IInsertAdListener
{
    void OnShow();

    void OnClick() { }

    void OnClose();

    void OnError(string errorCode, string errorMessage);
}
