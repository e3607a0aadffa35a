namespace Pelmora.Contract;

/// <summary>The map of Diamond Trail. A step's order is 0 for the start, and 1 to 25 for the steps.</summary>
public static class Trail1047
{
    public const int Steps = 25, Stages = 5;

    /// <summary>The order of each stage's last step, which has free spins in place of a wheel.</summary>
    static readonly int[] stageEnds = [3, 7, 12, 18, Steps];

    /// <summary>By stage: the cells that are wild throughout its free spins, row by row from the top.</summary>
    static readonly string[] wilds =
    [
        "..... ..W.. ..W.. .....",
        "..W.. ...W. .W... .....",
        "..... .W.W. .W.W. .....",
        "..W.. .W.W. ..W.. ....W",
        "..W.. .W.W. .W.W. ..W..",
    ];

    /// <summary>-1 past the last step.</summary>
    public static int StageOf(int order) => Array.FindIndex(stageEnds, end => order <= end);

    public static int EndOf(int stage) => stageEnds[stage];

    public static int StepsBefore(int stage) => stage == 0 ? 0 : stageEnds[stage - 1];

    public static bool EndsStage(int order) => stageEnds.Contains(order);

    public static long WildsOf(int stage) => wilds[stage].Replace(" ", "").Select((sign, cell) => sign == 'W' ? 1L << cell : 0).Sum();
}
