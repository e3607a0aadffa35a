/*
 * Switches what is seen and heard for one feature on or off together: ChangeFeatureState turns off
 * the record of the old kind, then turns on that of the new one.
 */
namespace SlotGame.Machine.S1052;

using Pelmora.Engine;
using SlotGame.Sound;

partial class SlotMachine1052
{
    /// <summary>What is seen and heard while one kind of feature runs.</summary>
    [AuthoredRecord]
    public sealed class FeatureObject
    {
        public readonly BoundEvent<string> OnAnimatorTrigger = new();

        public FeatureKind kind;
        public SceneObject? main, spinPanel;
        public SceneObject[] HUD = [];
        public SoundPlayer? bgmSound;
        public int winSoundIndex;

        public void SetObject(bool enable)
        {
            foreach (SceneObject? part in (SceneObject?[])[main, spinPanel, .. HUD])
                part.OrNull()?.SetActive(enable);
            // Switching off doesn't touch the music; StopBGM ends it.
            if (!enable)
                return;
            // The trigger is the enum name, so FeatureKind.SuperFree sends "SuperFree"; the
            // animators need a trigger spelled the same.
            OnAnimatorTrigger.Invoke($"{kind}");
            bgmSound.OrNull()?.Play();
        }

        public void PauseBGM(bool active)
        {
            if (active)
                bgmSound.OrNull()?.Pause();
            else
                bgmSound.OrNull()?.Resume();
        }

        public void StopBGM() => bgmSound.OrNull()?.Stop();
    }
}
