/*
 * Turns the bonus data of a spin into a view that plays over the machine and then flies to the
 * fish pot or to an icon in the top bar. Initialize must run before Collect, since it sets the
 * pool and both targets. Collect passes two callbacks to the view: the caller's, which lets the
 * spin go on, and its own, which pays, gives the view back and finishes at the target.
 */
namespace Keltro.Game;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Shows what the server gives on top of a spin, before the reels stop, and sends it to where it belongs.</summary>
public class RandomBonus : Component
{
    public SceneObject viewPoolRoot;

    /// <summary>What the views are copied from.</summary>
    public RandomBonusView viewRefernce;
    public float fishPotShowDelay = 1.5f;

    SceneObjectPool<RandomBonusView> viewPool;
    TopUI topUI;
    FishPot fishPot;

    /// <summary>
    /// The numbers are those that the data carries in its type, so they must not be changed here
    /// alone.
    /// </summary>
    public enum RandomBonusType
    {
        Fish = 0,
        Swimmer = 1,
        Pearl = 2,
        Ticket = 3,
    }

    public void Initialize(TopUI topUI, FishPot fishPot)
    {
        this.topUI = topUI;
        this.fishPot = fishPot;
        viewPool = new SceneObjectPool<RandomBonusView>(viewPoolRoot, 1, () => viewRefernce.CopyObject(), autoPooling: true, autoActivating: true);
    }

    /// <param name="onCollect">The spin goes on while the bonus flies, or at once when there is none.</param>
    public void Collect(RandomBonusData? data, Action? onCollect)
    {
        // The caller waits for onCollect, so it must be called here too. A value of 0 or a type of
        // 7 shows nothing, and the spin goes on at once.
        if (data is null or { value: 0 } || !Enum.IsDefined((RandomBonusType)data.type))
        {
            onCollect?.Invoke();
            return;
        }
        RandomBonusType type = (RandomBonusType)data.type;
        bool isFish = type is RandomBonusType.Fish or RandomBonusType.Swimmer;
        if (isFish)
            fishPot.Show(fishPotShowDelay);
        Vector2 destination = isFish ? fishPot.GetCollectPosition()
            : type == RandomBonusType.Pearl ? topUI.GetPearlIconPosition() : topUI.GetTicketIconPosition();

        RandomBonusView view = viewPool.Get();
        view.Transform.SetParent(Transform, false);
        view.Transform.Position = Vector3.Zero;
        view.Play(type, data.id, data.value, destination, onCollect, () =>
        {
            // Only pearls and tickets change a balance here; fish and swimmers just go to the pot.
            if (type == RandomBonusType.Ticket)
                MyInfo.Ticket += data.value;
            else if (type == RandomBonusType.Pearl)
                MyInfo.Pearl += data.value;
            viewPool.Return(view);
            Finish(type);
        });
    }

    protected override void Awake() => viewRefernce.SceneObject.SetActive(false);

    void Finish(RandomBonusType type)
    {
        switch (type)
        {
            case RandomBonusType.Pearl:
                topUI.PearlIconAnimation();
                break;
            case RandomBonusType.Ticket:
                topUI.TicketIconAnimation();
                break;
            // Fish and swimmers, for which Collect has opened the pot.
            default:
                fishPot.Collect();
                fishPot.Hide();
                break;
        }
    }
}
