using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>
/// What each move takes from five distances and out of the third blow, from somebody of the middle weight, a heavy and a light
/// one; and which of them it lets go before it is over.
/// </summary>
internal static class MoveReport
{
    /// <summary>Less than this part of what the move can take, and somebody got away.</summary>
    private const double Whole = 0.75;

    private const float InAChain = 1.3f;

    private static readonly string[] Enemies = ["raskel", "borum", "tikka"];
    private static readonly float[] Distances = [0.95f, 1.2f, 1.5f, 1.8f, 2.2f];

    public static void Write(Request request)
    {
        foreach (string fighter in request.Fighters)
        {
            Console.WriteLine($"{fighter,-10}{"hits",5}{"hit",6}{"guarded",9}  " + string.Concat(Enemies.Select(static enemy => $"{enemy + " at " + string.Join(" ", Distances),-31}")) + "out of the third blow");
            foreach (Move move in Move.All) Write(fighter, move);
        }
        Console.WriteLine("hits: after how many ms; hit, guarded: by how many ms the striker is free before the other one");
    }

    private static void Write(string fighter, Move move)
    {
        SparringResult hit = Sparring.Strike(fighter, Enemies[0], move, Distances[0]), guarded = Sparring.Strike(fighter, Enemies[0], move, Distances[0], guarded: true);
        Console.Write($"{move.Name,-10}{hit.HitAfter,5:0}{hit.Ahead,6:+0;-0}{guarded.Ahead,9:+0;-0}  ");
        List<(string Where, string Enemy, double Damage)> tries = [];
        foreach (string enemy in Enemies)
        {
            foreach (float distance in Distances) Try($"at {distance}", enemy, distance, afterThreeBlows: false);
            Console.Write(" ");
        }
        if (move.EndsChains)
            foreach (string enemy in Enemies) Try("out of the third blow", enemy, InAChain, afterThreeBlows: true);
        double most = tries.Max(static result => result.Damage);
        IEnumerable<string> escapes = tries.Where(result => move.Holds && result.Damage > 0 && result.Damage < Whole * most).GroupBy(static result => result.Enemy)
            .Select(static enemy => $"{enemy.Key} {string.Join(", ", enemy.Select(static result => result.Where))}");
        string lost = string.Join("; ", escapes);
        Console.WriteLine(lost.Length > 0 ? $"   lets go of {lost}" : "");

        void Try(string where, string enemy, float distance, bool afterThreeBlows)
        {
            double damage = Sparring.Strike(fighter, enemy, move, distance, afterThreeBlows).Damage;
            tries.Add((where, enemy, damage));
            Console.Write($"{damage,6:0}");
        }
    }
}
