/*
 * Builds the popup that announces the mission pass: an emblem, a headline, a track of five rewards
 * and a button. Make takes the popup from MessagePopups with a limit of 10 seconds, and AddWay
 * draws the track into a box five steps wide.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Tells that the mission pass has opened, and what lies on its way.</summary>
static class MissionPassNews
{
    const float Step = 128;

    public static InstantMessagePopup Make()
    {
        InstantMessagePopup popup = MessagePopups.Make("MissionPassOpenPopup", 10);
        Image window = popup.Board("MISSION PASS", 860, 590);
        RectTransform emblem = window.Emblem(500).At(0, 124);
        emblem.Picture(Art.RoundButton(Tone.Coral, "", 170), 170, 170).Breathing().Picture(Art.Icon("sports-medal", 130), 124, 124).At(0, 6);
        emblem.Sparkles(420, 190);
        window.Title("IT'S OPEN!", 54).At(0, 8);
        AddWay(window.Box("way", 5 * Step, 120).At(0, -76));
        window.Centred("Complete missions, and every step brings a reward.", 700, 40, 26).At(0, -158);
        popup.okButton = window.Button("LET'S GO!", Tone.Green, 280).At(0, -226).Breathing();
        // Tied to OnEnable, the sound starts as the popup appears and needs no call.
        popup.Sound(Sounds.Unlock).triggerType = AudioTriggerType.OnEnable;
        return popup;
    }

    /// <summary>Rewards along a track, the greatest at its end.</summary>
    static void AddWay(Component way)
    {
        Sprite[] rewards = [Art.Coin(76), Art.Ticket(size: 76), Art.Gem(Tone.Pink, 76), Art.Icon("wrapped-gift", 76), Art.Chest(true, size: 100)];
        way.Picture(Art.Track(), (rewards.Length - 1) * Step + 30, 26).At(0, -32);
        // Centred between the first two knobs, at -256 and -128, the fill joins just these, which
        // are also the golden ones.
        way.Picture(Art.Fill(), Step + 10, 18).At(-1.5f * Step, -32);
        for (int i = 0; i < rewards.Length; i++)
        {
            // Subtracting half the last index centres the row: five rewards stand at -256, -128,
            // 0, 128 and 256.
            float x = (i - (rewards.Length - 1) / 2f) * Step, size = i == rewards.Length - 1 ? 92 : 64;
            way.Picture(Art.Knob(i < 2 ? Tone.Gold : Tone.White), 40, 42).At(x, -32);
            // Half the size less 14 puts the lower edge of small and large rewards alike at -14,
            // just above the knobs.
            way.Picture(rewards[i], size, size).At(x, size / 2 - 14).Floating(5, 2.4f + i * 0.3f);
        }
    }
}
