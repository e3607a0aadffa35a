namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

partial class Cabinet<T>
{
    const float DimAlpha = 0.3f;

    /// <summary>Seconds for which a big win or a jackpot is seen on the reels before its popup covers them.</summary>
    const float SeeingTime = 1.2f;

    /// <summary>What darkens the symbols that don't win, and the lines between those that do.</summary>
    void AddWins(MachineItem item, System.Numerics.Vector2 window)
    {
        DimPanel dim = item.Child<DimPanel>("dim");
        dim.targetList = [dim.Sprite(Art.White(), SortingOrders.Dim).Sized(window.X, window.Y).Tinted(Color.Hex("03102e").WithAlpha(DimAlpha))];
        item.dimPanel = dim;

        item.Paylines(item.baseReelGroup!);
    }

    /// <summary>For machines that don't choose the pause themselves.</summary>
    void AddWinPause()
    {
        BigWinPause pause = Machine.Child<BigWinPause>("big win pause");
        if (Machine is { bigwinHitDelayTime: 0, bigwinDelayTime: < SeeingTime })
            pause.bigWin = SeeingTime;
        if (Machine is not { jackpotDelayTime: 1, jackpotHitDelayTime: 0 })
            return;
        pause.jackpot = SeeingTime;
        Machine.jackpotDelayTime = Machine.bigwinDelayTime;
    }

    /// <summary>Wins without a popup; those with one bring their own music.</summary>
    void AddJingles()
    {
        WinSoundPlayer jingles = Machine.Child<WinSoundPlayer>("jingles");
        jingles.jukeboxes[0].infos = [Jingle(0, 0.6f, WinGrade.Normal), Jingle(1, 1, WinGrade.Normal), Jingle(3, 1.6f, WinGrade.Normal), Jingle(5, 2.7f, WinGrade.Mini)];

        WinSoundInfo Jingle(float from, float seconds, WinGrade grade) =>
            new() { multiple = from, duration = seconds, useFadeOut = true, fadeOutVol = 0.25f, sound = jingles.Jingle(Sounds.Win(grade)).With(jingle => jingle.pitch = Sounds.Tuning(Theme)) };
    }
}
