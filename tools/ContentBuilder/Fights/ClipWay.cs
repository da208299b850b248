using System.Text.Json.Nodes;

namespace Yearlight.ContentBuilder.Fights;

/// <summary>How far a clip's own move events carry the fighter until its last strike: good enough to know from where it can reach.</summary>
public sealed class ClipWay
{
    private const float Step = .033f * .95f, UsualSpeed = 10, DampingTimes = 2;

    private readonly float _fighterSpeed;
    private float _speedX, _speedY, _brakeX, _brakeY;

    public ClipWay(FightData data, string clip)
    {
        _fighterSpeed = (float?)data.Definition["asset"]?["speed"] ?? UsualSpeed;
        int end = data.Areas[clip].Strikes.Select(s => s.To).DefaultIfEmpty(0).Max();
        var moves = data.EventsOf(clip, "moveList").ToLookup(e => e.Frame, e => e.Data);
        for (int frame = 0; frame < end; frame++)
        {
            foreach (var move in moves[frame]) Start(move);
            Forward += _speedX * Step;
            Up += _speedY * Step;
            (_speedX, _speedY) = (Brake(_speedX, _brakeX), Brake(_speedY, _brakeY));
        }
    }

    public float Forward { get; private set; }

    public float Up { get; private set; }

    private void Start(JsonObject move)
    {
        if ((bool?)move["stopMove"] == true || (bool?)move["dashStop"] == true) (_speedX, _speedY) = (0, 0);
        if ((bool?)move["dash"] == true) (_speedX, _brakeX) = (((float?)move["dashSpeed"] ?? 3) * _fighterSpeed, 0);
        if (move["move"] is JsonArray speed)
        {
            float times = (bool?)move["movePercent"] == false ? 1 : _fighterSpeed;
            (_speedX, _speedY, _brakeX, _brakeY) = ((float)speed[0]! * times, (float)speed[1]! * times, 0, 0);
        }
        if (move["damping"] is JsonArray damping)
        {
            float times = ((bool?)move["dampingPercent"] == false ? 1 : _fighterSpeed) * DampingTimes;
            (_brakeX, _brakeY) = (MathF.Abs((float)damping[0]!) * times, MathF.Abs((float)damping[1]!) * times);
        }
    }

    private static float Brake(float speed, float by) => MathF.Abs(speed) <= by ? 0 : speed - MathF.Sign(speed) * by;
}
