/*
 * Slides the cards in sight in from the right and out to the left. Show and Hide first complete a
 * motion under way, then hold the list and start a tween for each card; the last card's end calls
 * Finish, which releases the list and runs onComplete. Without animation onComplete runs at once.
 * The divider isn't in activeSlotCardList, so it gets no tween of its own.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>How the cards come in and leave, one after another.</summary>
partial class SlotListView
{
    public float slotListMoveInOffset = 2000;
    public float slotListMoveInStartDuration = 0.9f;

    /// <summary>How much longer each card takes than the one before.</summary>
    public float slotListMoveInDurationStep = 0.1f;
    public float slotListMoveInInterval = 0.05f;
    public Ease slotListMoveInEase = Ease.OutQuint;
    public float slotListMoveOutOffset = 2000;
    public float slotListMoveOutStartDuration = 0.9f;
    public float slotListMoveOutDurationStep = 0.1f;
    public float slotListMoveOutInterval = 0.05f;
    public Ease slotListMoveOutEase = Ease.OutQuint;

    public void Show(bool animation, Action? onComplete = null)
    {
        // Comes before the list is switched on, since completing a Hide under way switches it off
        // and runs that call's onComplete.
        FinishMotion();
        listView.SceneObject.SetActive(true);
        listView.Stop();
        listView.GoToFirst();
        if (!animation)
        {
            onComplete?.Invoke();
            return;
        }
        List<RectTransform> cards = HoldCards();
        for (int i = 0; i < cards.Count; i++)
        {
            RectTransform card = cards[i];
            float home = card.LocalPosition.X;
            card.LocalPosition = card.LocalPosition with { X = home + slotListMoveInOffset };
            // With the default values the first card arrives after 0.9 s, while the third (i = 2)
            // waits 0.1 s and moves for 1.1 s, arriving at 1.2 s. The rightmost card is thus the
            // last to arrive, and Finish can hang on it.
            card.TweenLocalMoveX(home, slotListMoveInStartDuration + slotListMoveInDurationStep * i)
                .SetEase(slotListMoveInEase).SetDelay(slotListMoveInInterval * i).OnComplete(i == cards.Count - 1 ? Finish : () => { });
        }
        // Without cards there is no tween to call Finish, and the list would stay held.
        if (cards.Count == 0)
            Finish();

        void Finish()
        {
            ReleaseCards();
            onComplete?.Invoke();
        }
    }

    public void Hide(bool animation, Action? onComplete = null)
    {
        FinishMotion();
        listView.Stop();
        if (!animation)
        {
            listView.SceneObject.SetActive(false);
            onComplete?.Invoke();
            return;
        }
        List<RectTransform> cards = HoldCards();
        float[] homes = [.. cards.Select(card => card.LocalPosition.X)];
        for (int i = 0; i < cards.Count; i++)
            cards[i].TweenLocalMoveX(homes[i] - slotListMoveOutOffset, slotListMoveOutStartDuration + slotListMoveOutDurationStep * i)
                .SetEase(slotListMoveOutEase).SetDelay(slotListMoveOutInterval * i).OnComplete(i == cards.Count - 1 ? Finish : () => { });
        if (cards.Count == 0)
            Finish();

        void Finish()
        {
            // The list places the items, not the cards inside them, so a card left at its offset
            // would still be displaced when its item is shown again.
            for (int i = 0; i < cards.Count; i++)
                cards[i].LocalPosition = cards[i].LocalPosition with { X = homes[i] };
            ReleaseCards();
            listView.SceneObject.SetActive(false);
            onComplete?.Invoke();
        }
    }

    /// <summary>Cards on their way arrive at once. The last one frees the list, so this comes before the list is held again.</summary>
    void FinishMotion()
    {
        foreach (SlotCard card in (SlotCard[])[.. activeSlotCardList])
            Tweens.Kill(card.CachedRect, complete: true);
    }

    /// <summary>Keeps the list from moving the cards in sight, and gives them from left to right.</summary>
    List<RectTransform> HoldCards()
    {
        listView.Enabled = false;
        SetInteraction(false);
        // Sorted by world position, because activeSlotCardList is in the order in which the cards
        // came into sight and a local X counts from each card's own parent.
        return [.. activeSlotCardList.Select(card => card.CachedRect).OrderBy(card => card.Position.X)];
    }

    void ReleaseCards()
    {
        listView.Enabled = true;
        SetInteraction(true);
    }
}
