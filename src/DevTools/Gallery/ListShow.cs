/*
 * Keeps a gallery page busy through two endless routines that Start sets going: one repeats a
 * round of collecting coins, scrolling the friends, moving the news and opening popups, the other
 * raises the jackpots. Update notes when the screen was last touched, and the steps that scroll or
 * open popups are left out until Patience seconds have passed since. Collecting and the jackpots
 * go on regardless. Start defines the popup layer first, because the popup system is then set up
 * with that layer's name.
 */
namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;
using NumberEase = SlotGame.EasingFunction.Ease;

/// <summary>Keeps the list gallery moving while nobody touches it.</summary>
sealed class ListShow : Component
{
    public const int PopupLayer = 5;
    const string PopupLayerName = "GalleryPopup";
    const float Patience = 4;

    public RecyclerListView friends;
    public ListView news;
    public List<Text> jackpots = [];
    public RadialGauge gauge;
    public Text purse;
    public RectTransform purseIcon;
    public RectTransform source;
    public ItemGainEffect coins;
    public UIRoad road;

    long balance = 1_250_000;
    int place;
    /// <summary>
    /// Starts at minus Patience so that the show need not wait at the beginning: at 0.5 seconds,
    /// 0.5 - (-4) is already more than 4.
    /// </summary>
    float lastTouch = -Patience;

    bool IsAlone => Clock.Now - lastTouch > Patience;

    public void Collect()
    {
        const long Win = 385_000;
        Vector3 from = source.Position, to = purseIcon.Position;
        coins.Play(15, new Vector2(from.X, from.Y), new Vector2(to.X, to.Y), onFirstItemArrived: () =>
        {
            // The sum is added when the first coin lands, not when the coins set out, so the purse
            // counts up from 1,250,000 to 1,635,000 just as they reach it.
            balance += Win;
            purse.SetNumber(balance, true, 1, NumberEase.EaseOutQuad);
        }, onItemArrived: () =>
        {
            // Coins can land while the last punch still runs; ending it first keeps the next one
            // from starting at a swollen scale.
            Tweens.Complete(purseIcon);
            purseIcon.TweenPunchScale(new Vector3(0.25f, 0.25f, 0), 0.25f, 1);
        });
        // Steps by 0.2 up to 1: a gauge at 0.8 still goes on to 1, and only from there back to 0.
        gauge.SetProgress(gauge.Progress > 0.85f ? 0 : gauge.Progress + 0.2f, true);
        int last = place;
        place = last == road.NodeCount() - 1 ? 0 : last + 1;
        // The smaller index is the start, so the wrap does not run back along the road. With five
        // nodes, 3 to 4 moves from 3 to 4, but 4 to 0 becomes a move from 0 to 0.
        road.MoveTo(Math.Min(last, place), place, 0.8f);
    }

    /// <summary>The second one comes when the first is gone.</summary>
    public void OpenPopups()
    {
        PopupSystem.Instance.Open<PopupBehaviour>(GalleryPopup.Gift)?.Sequence();
        PopupSystem.Instance.Open<PopupBehaviour>(GalleryPopup.Level)?.Sequence();
    }

    protected override void Start()
    {
        Layers.Define(PopupLayer, PopupLayerName);
        GalleryPopup.Register();
        PopupSystem.Instance.Initialize(PopupLayerName, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        purse.SetNumber(balance, true);
        gauge.SetEndEffect();
        road.MoveTo(0);
        StartRoutine(Play());
        StartRoutine(CountJackpots());
    }

    protected override void Update()
    {
        if (Input.Touches.Count > 0)
            lastTouch = Clock.Now;
    }

    IEnumerator Play()
    {
        for (int round = 0; ; round++)
        {
            yield return Wait.Seconds(0.5f);
            Collect();
            if (IsAlone)
                friends.GoTo(Chance.Range(0, friends.GetCount()), 1.5f);
            yield return Wait.Seconds(2);
            if (IsAlone)
                news.GoToNext(0.6f);
            yield return Wait.Seconds(1.5f);
            // A round waits 9 seconds in all, so popups are tried in rounds 0, 3 and 6, some 27
            // seconds apart.
            if (round % 3 == 0 && IsAlone)
                OpenPopups();
            yield return Wait.Seconds(5);
        }
    }

    IEnumerator CountJackpots()
    {
        long[] steps = [48_234_567, 3_456_789, 234_567, 12_345];
        while (true)
        {
            // Each jackpot takes the step of the same index, so the list may hold at most four
            // texts.
            for (int i = 0; i < jackpots.Count; i++)
                jackpots[i].SetNumber(jackpots[i].GetNumber() + steps[i], true, 4, NumberEase.Linear);
            yield return Wait.Seconds(4);
        }
    }
}
