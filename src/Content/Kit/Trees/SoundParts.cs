namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Sound;

public static class SoundParts
{
    /// <summary>What turns other sounds down must not silence those that belong to it.</summary>
    public static void KeepHeard(Component template)
    {
        foreach (Soundproof quiet in template.GetComponentsInChildren<Soundproof>(true))
            foreach (SoundPlayer sound in quiet.GetComponentsInChildren<SoundPlayer>(true))
                sound.depth = Math.Max(sound.depth, quiet.depth);
    }

    extension(Component parent)
    {
        /// <summary>A sound that code or an event plays.</summary>
        public SoundPlayer Sound(SoundClip clip)
        {
            SoundPlayer player = parent.Child<SoundPlayer>(clip.Name + " sound");
            player.audioItems[0].value = clip;
            return player;
        }

        /// <summary>For wins that count up on the bar.</summary>
        public JinglePlayer Jingle(SoundClip clip)
        {
            JinglePlayer player = parent.Child<JinglePlayer>(clip.Name + " jingle");
            player.audioItems[0].value = clip;
            player.fadeOut = 0.2f;
            return player;
        }

        /// <summary>For as long as the player is held in suspense.</summary>
        public SuspensePlayer Suspense()
        {
            SuspensePlayer player = parent.Child<SuspensePlayer>("suspense");
            player.audioItems[0].value = Sounds.Anticipation;
            player.top = Sounds.AnticipationTop;
            player.fadeOut = 0.4f;
            return player;
        }

        /// <summary>Music that plays for as long as it is there, in place of other music.</summary>
        public SoundPlayer Music(SoundClip clip)
        {
            SoundPlayer player = parent.Sound(clip);
            (player.isBgm, player.playType, player.triggerType, player.stopWhenDisabled) = (true, SoundPlayType.Loop, AudioTriggerType.OnEnable, true);
            (player.fadeIn, player.fadeOut) = (0.6f, 0.6f);
            return player;
        }

        /// <summary>Music that waits for code to play it, quiet enough for reels to be heard over it.</summary>
        public SoundPlayer MachineMusic(SoundClip clip)
        {
            SoundPlayer player = parent.Music(clip);
            player.triggerType = AudioTriggerType.None;
            player.volume = 0.8f;
            return player;
        }
    }
}
