namespace Yearlight.Input.Computer.Tasks;

/// <summary>A task of the opponent's tree. It learns whom it serves before the tree runs.</summary>
internal interface IFighterTask
{
    FighterAICtrl aICtrl { get; set; }
}
