/*
 * Shows what a mini game has won so far and passes each new total on to the slot machine above it.
 * On sets the starting sum, Reward replaces it and AddCoins raises it; all of them end in SetText,
 * the one place that writes the coins field.
 */
namespace SlotGame.Machine.S1053;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The running win of a mini game.</summary>
public sealed class MiniGameWinPanel1053 : MiniGameUI1053
{
    public Text coinsText;

    /// <summary>Red, purple, blue, green.</summary>
    public SceneObject[] backgrounds = [];

    public Transform target;
    public WinSoundPlayer winSoundPlayer;

    long coins;

    public Vector3 GetTargetPosition() => target.Position;

    public void On(MiniGameType type, long startCoins, bool isEnter)
    {
        ActiveUI(isEnter);
        // The type counts from 1 and the array from 0, so type 1 shows backgrounds[0].
        backgrounds.ShowOnly((int)type - 1);
        SetText(startCoins, 0);
    }

    public void AddCoins(long added, float duration, bool isSound) => Reward(coins + added, duration, isSound);

    public void Reward(long total, float duration, bool isSound)
    {
        animator.Fire("Result");
        // The jingle is the second sound of the last jukebox; if there is no second one, nothing
        // is played.
        if (isSound && winSoundPlayer.jukeboxes[^1].infos.ElementAtOrDefault(1) is { } jingle)
            winSoundPlayer.Play(jingle.Lasting(duration));
        SetText(total, duration);
    }

    void SetText(long total, float duration)
    {
        coins = total;
        coinsText.SetNumber(total, SlotMachineUtil1053.FullCoins, duration, EasingFunction.Ease.Linear);
        if (total == 0)
            coinsText.Content = "";
        GetComponentInParent<SlotMachine1053>()?.ShowBingoWin(total, duration);
    }
}
