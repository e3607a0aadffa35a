/*
 * Picks one mini game by type and passes the machine's calls on to it. Initialize must run before
 * the other steps and Release ends the game; in between, opening, spinning, paying and closing go
 * to the same current game.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;

/// <summary>Holds the four mini games, and hands the machine's calls to the one in play.</summary>
public sealed class MiniGameFeature1053 : Component
{
    /// <summary>Red, purple, blue, green.</summary>
    public MiniGame1053[] miniGames = [];

    public MiniGameType CurrentMiniGameType { get; private set; }
    public MiniGame1053? CurrentMiniGame { get; private set; }

    /// <summary>
    /// For calls that need a running game; before Initialize or after Release they fail on null.
    /// SetupSpinStop and ResultEnd test for null instead and then do nothing.
    /// </summary>
    MiniGame1053 Game => CurrentMiniGame!;

    public void Initialize(SlotMachine1053 machine, MiniGameType type, bool isEnter)
    {
        CurrentMiniGameType = type;
        // Types count from 1, so type 1 takes entry 0 and type 4 entry 3. The array order must
        // match the type values, and a type of 0 would throw.
        CurrentMiniGame = miniGames[(int)type - 1];
        Game.Setup(machine, type, isEnter);
    }

    public void Release(SlotMachine1053 machine)
    {
        Game.Unsetup(machine);
        CurrentMiniGame = null;
        SceneObject.SetActive(false);
    }

    /// <summary>
    /// The start amount is passed as 0; games that resume with a win work it out themselves from
    /// the extras.
    /// </summary>
    public IEnumerator OpenMiniGame(bool isEnter) => Game.Intro(CurrentMiniGameType, 0, isEnter);

    public IEnumerator CloseMiniGame() => Game.Outro();

    public void MiniGamePreSpinStart() => Game.MiniGamePreSpinStart();

    public void MiniGameSpinStart()
    {
        Game.Counting();
        Game.MiniGameSpinStart();
    }

    public void MiniGamePreStop() => Game.MiniGamePreStop();

    public void SetupSpinStop(SlotMachine1053 machine) => CurrentMiniGame?.SetupReelStopInfo(machine);

    public IEnumerator MiniGameSpinEnd()
    {
        // This finishes before MiniGameSpinEnd chooses the next reels. A game without such a step
        // returns null, which yields nothing to wait for but the next frame.
        yield return Game.MiniGameSpinEndBefore();
        Game.MiniGameSpinEnd();
    }

    public IEnumerator HitMiniGame(float winDuration, WinGrade winGrade, long winCoins, string popupName, WinSoundInfo? winSoundInfo) =>
        Game.MiniGameHit(winDuration, winCoins, winGrade, popupName, winSoundInfo);

    public IEnumerator NoHitMiniGame() => Game.MiniGameNoHit();

    public IEnumerator? ResultEnd(bool isLast) => CurrentMiniGame?.ResultEnd(isLast);
}
