namespace SlotGame.Machine.S1038;

using Pelmora.Contract;

/// <summary>One stop of the wheel.</summary>
/// <param name="jackpot">The grade, or -1.</param>
/// <param name="tb">The total bet.</param>
public readonly record struct WheelSpinData(int level, int stopIndex, int jackpot, long pay, long tb)
{
    public bool IsLevelUp => Sheet1038.IsLevelUp(level, stopIndex);
    public bool IsJackpot => jackpot >= 0;
    public bool IsJackpotSpin => level == Sheet1038.JackpotLevel;
    public int Mul => tb == 0 ? 0 : (int)(pay / tb);

    public override string ToString() => $"wheel {stopIndex} - {level} levelup: {IsLevelUp}" + (IsLevelUp ? "" : $", mul: {Mul} pay: {pay.ToComma()} jackpotGrade: {jackpot}");
}
