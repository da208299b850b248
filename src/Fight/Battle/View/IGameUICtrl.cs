using Yearlight.Fighters;

namespace Yearlight.Battle.View;

/// <summary>What every fight display understands.</summary>
public interface IGameUICtrl
{
    void ShowSpWord(FighterMain? fighter, SpWordType type);

    void hideBar(bool animate);

    void showBar(bool animate);

    void showHits(FighterMain? fighter, int hits);
}
