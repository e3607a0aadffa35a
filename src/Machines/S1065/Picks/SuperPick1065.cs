/*
 * Plays the board that settles the mode of the jackpot pick, ending when the third tile of the
 * given kind opens. Four pairs and the winner's third value are shuffled together, so this comes
 * by the ninth click.
 */
namespace SlotGame.Machine.S1065;

using SlotGame.Sound;

/// <summary>The first pick: three alike tell what kind of jackpot pick follows.</summary>
public sealed class SuperPick1065 : Pick1065
{
    const int SELECT_SUPER_PICK_NUM = 3;

    static readonly int[] SUPER_PICK_KIND = [1, 2, 3, 4], SUPER_PICK_ARRAY = [1, 1, 2, 2, 3, 3, 4, 4];

    public SoundPlayer sfxPick, sfxMatch;

    public void Init(int index)
    {
        Init();
        selectIndex = index;
        Deal(SUPER_PICK_KIND, SUPER_PICK_ARRAY, index);
    }

    public override void OnClickPickSymbol(PickSymbol1065 tile)
    {
        if (isCompletePick)
            return;
        sfxPick.Play();
        // The count rises only on a match, since && skips its right side otherwise.
        if (Uncover(tile) == selectIndex && ++selectCount == SELECT_SUPER_PICK_NUM)
        {
            isCompletePick = true;
            sfxMatch.Play();
        }
        base.OnClickPickSymbol(tile);
        SetAlmostPick(SUPER_PICK_KIND);
    }
}
