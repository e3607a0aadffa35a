namespace Pelmora.Server.Tests;

using Keltro.Net.Client;
using Pelmora.Contract;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1053;
using SlotGame.Machine.S1054;

/// <summary>
/// The client's own bookkeeping: it never reads a balance from a spin, but pays bets and collects wins by the flags of the
/// records. The server has to come to the same sums.
/// </summary>
public sealed class ClientBooks(long coins, MachineSheet? sheet = null)
{
    readonly SlotMachineInfo info = sheet?.Id == Sheet1053.Sheet.Id
        ? new SlotMachineInfo1053(ColumnsOf(sheet), RowsOf(sheet), SlotOrientationType.Landscape, JackpotWinType.Feature, new())
        : sheet?.Id == Sheet1054.Sheet.Id ? new SlotMachineInfo1054(ColumnsOf(sheet), RowsOf(sheet), SlotOrientationType.Landscape, JackpotWinType.Normal)
        : new SlotMachineInfo(ColumnsOf(sheet), RowsOf(sheet), SlotOrientationType.Landscape, JackpotWinType.Normal);

    public long Coins { get; private set; } = coins;

    public void Enter(EnterData record) => info.SetData(record);

    public void Choose(ChoiceData record) => info.Update(record);

    public void Earn(long win) => Coins += win;

    public void Spin(SpinData record, long price)
    {
        Coins -= price;
        info.SetData(record, WindowsOf(record), ColumnsOf(sheet), RowsOf(sheet), false);

        // A machine with mini games books nothing until the last of them has ended.
        SlotMachineInfo1053? bingo = info as SlotMachineInfo1053;
        if (bingo is { IsMiniGameEnd: true })
            bingo.RefreshMiniGameInfo();
        if (!info.IsStackedTotalWin && bingo is not { IsMiniGame: true })
            Coins += info.TotalWinCoins;
    }

    /// <summary>What a spin pays beside the machine: for a new level, and for a challenge that it has completed.</summary>
    public void Collect(GameSpinResponse reply)
    {
        const int completedNow = 3;
        Coins += reply.level!.levelup_bonus;
        if (reply.challenge!.noti == completedNow || reply.challenge.sea == completedNow)
            Coins += reply.challenge.reward_coin;
    }

    public static long WinOf(SpinData record, MachineSheet? sheet = null)
    {
        SpinResult result = new(JackpotWinType.Normal);
        result.SetData(record, record.bet, WindowsOf(record), ColumnsOf(sheet), RowsOf(sheet), false);
        return result.WinCoinsTotal;
    }

    static int ColumnsOf(MachineSheet? sheet) => sheet?.MainSet.Columns ?? 5;

    static int RowsOf(MachineSheet? sheet) => sheet?.MainSet.Rows ?? 3;

    static int WindowsOf(SpinData record) => record.multi_result?.Length ?? 1;
}
