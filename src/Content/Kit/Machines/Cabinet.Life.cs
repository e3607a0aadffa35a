namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>The scene around the machine: it lives a little, and changes its light and music in features.</summary>
partial class Cabinet<T>
{
    static readonly Color freeLight = Color.Hex("b79bff"), linkLight = Color.Hex("ffb08a");

    void AddScene()
    {
        SpriteRenderer background = Machine.Sprite(Art.Background(Theme, Layout.Screen.X, Layout.Screen.Y), Orders.Background);
        Particles life = Theme.Scenery is Scenery.Reef or Scenery.Trench or Scenery.Wreck or Scenery.Palace or Scenery.Kelp or Scenery.Lagoon
            ? Machine.Bubbles(Layout.Screen.X, Layout.Screen.Y, 2.5f).At(0, -Layout.Screen.Y / 2 - 20)
            : Machine.Sparkles(Layout.Screen.X, Layout.Screen.Y, 5);
        life.SortingOrder = Orders.Background + 1;

        ReelModeMatchTrigger modes = Machine.Child<ReelModeMatchTrigger>("modes");
        modes.regular.matchEvent.BindValue(ModeMusic("regular", Sounds.Music(Theme.Mood)), nameof(SceneObject.SetActive));
        AddMode(modes.free, "free spins", freeLight, background);
        if (Sheet.Link is not null)
            AddMode(modes.linkRespin, "link", linkLight, background);
    }

    void AddMode(ReelModeMatchTrigger.ReelModeMatchInfo mode, string name, Color light, SpriteRenderer background)
    {
        mode.matchEvent.BindValue(ModeMusic(name, Sounds.FreeSpinsMusic), nameof(SceneObject.SetActive));
        DisplayToggle toggle = Machine.Child<DisplayToggle>(name + " light");
        toggle.displayType = DisplayToggle.DisplayType.SpriteColor;
        (toggle.SpriteColorToggleItem.targetObject, toggle.SpriteColorToggleItem.onColor) = (background, light);
        mode.matchEvent.BindValue(toggle, nameof(toggle.SetOn));
    }

    SceneObject ModeMusic(string mode, SoundClip music)
    {
        SoundPlayer player = Machine.Music(music).Named(mode + " music").Hidden();
        player.volume = 0.5f;
        return player.SceneObject;
    }
}
