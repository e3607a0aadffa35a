/*
 * Runs the pick for extra spins. Init must come first with the result and the scatters;
 * StartSelecting then makes these tappable and returns an object to wait on. A tap or the timer
 * leads to Select, and Reveal shows the counts, ends the wait and empties the lists.
 */
namespace SlotGame.Machine.S1016;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Lets the player tap a scatter, which shows the extra spins that were won; the others show those that weren't.</summary>
public sealed class RetriggerSelector : Component
{
    public const float RevealTime = 2;

    public float autoCloseDuration = 10;
    public SoundPlayer openSound, selectSound;

    /// <summary>Asks for the tap.</summary>
    public SceneObject prompt;

    /// <summary>
    /// One object serves all picks, so it is cleared at each start.
    /// </summary>
    readonly WaitForExtraSelect _yield = new();
    long resultCount;
    Stack<long> loseCountStack = [];
    List<ScatterSymbol1016> scatterList = [];
    Routine? autoSelectRoutine;

    public RetriggerSelector Init(int resultIndex, List<long> countList, List<ScatterSymbol1016> scatterList)
    {
        // With the counts 2, 3, 5 and index 1, the result is 3, while 2 and 5 are shuffled for the
        // others. This changes the caller's list.
        resultCount = countList[resultIndex];
        countList.RemoveAt(resultIndex);
        Chance.Shuffle(countList);
        loseCountStack = new(countList);
        this.scatterList = scatterList;
        return this;
    }

    public WaitForExtraSelect StartSelecting()
    {
        _yield.Clear();
        autoSelectRoutine = StartRoutine(AutoSelect());
        openSound.Play();
        prompt.SetActive(true);
        foreach (ScatterSymbol1016 scatter in scatterList)
        {
            scatter.onClick += onClickScatter;
            scatter.Ready();
        }
        return _yield;
    }

    public void Select(ScatterSymbol1016 scatter)
    {
        // Stops the timer, so that it can't choose again after a tap.
        autoSelectRoutine?.Stop();
        StartRoutine(Reveal(scatter));
    }

    public ScatterSymbol1016 GetRandom() => Chance.Pick(scatterList);

    public void Clear()
    {
        loseCountStack = [];
        scatterList = [];
    }

    void OnSlotMachineExit() => Clear();

    void onClickScatter(ScatterSymbol1016 scatter) => Select(scatter);

    IEnumerator AutoSelect()
    {
        yield return Wait.Seconds(autoCloseDuration);
        yield return null;
        Select(GetRandom());
    }

    IEnumerator Reveal(ScatterSymbol1016 chosen)
    {
        selectSound.Play();
        prompt.SetActive(false);
        chosen.Hit(resultCount);
        // Read before popping, so at least one losing count is needed. With four scatters three
        // lose but only two counts remain, and the third repeats the first.
        long first = loseCountStack.Peek();
        foreach (ScatterSymbol1016 other in scatterList.Where(scatter => scatter != chosen))
            other.Lose(loseCountStack.TryPop(out long count) ? count : first);
        yield return Wait.Seconds(RevealTime);
        _yield.Done();
        Clear();
    }
}
