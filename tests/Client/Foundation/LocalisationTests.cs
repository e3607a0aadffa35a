/*
 * Checks how a text is looked up by language and id, and how components on screen follow the
 * chosen language. The first test feeds JSON scripts to the shared LocalizationSystem directly.
 * The second lets LocalizationScript components supply them, then changes the language and reads
 * the text and image beside them.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Localization;

public class LocalisationTests : GameTest
{
    const string First = """
        [{"lang":"English","text":[{"id":"hi","value":"Hello"},{"id":"hi","value":"Again"}]},
         {"lang":"English","text":[{"id":"bye","value":"Bye"}]},
         {"lang":"German","text":[{"id":"hi","value":"Hallo"}]}]
        """;

    const string Second = """[{"lang":"English","text":[{"id":"bye","value":"Farewell"}]},{"lang":"French","text":[{"id":"hi","value":"Salut"}]}]""";

    static LocalizationSystem System => LocalizationSystem.Instance;

    [Fact]
    public void The_first_script_that_knows_the_language_decides()
    {
        System.AddScript("1", First);
        // The key "1" is already taken, so this script is ignored and the first one stays.
        System.AddScript("1", Second);
        System.AddScript("2", Second);
        // Of two entries with the same id the first counts. "bye" stays empty because the first
        // English block decides alone, although a later block and script "2" both have it.
        Assert.Equal(("Hello", "", ""), (System.GetText("hi"), System.GetText("bye"), System.GetText("")));
        System.Language = SystemLanguage.French;
        Assert.Equal(("Salut", ""), (System.GetText("hi"), System.GetText("bye")));
        System.FallbackLanguage = SystemLanguage.German;
        Assert.Equal("Hallo", System.GetText("Thai", "German", "hi"));
        System.RemoveScript("1");
        System.FallbackLanguage = SystemLanguage.English;
        // The fallback works for a single id: French is known but lacks "bye", so English supplies
        // it.
        Assert.Equal(("Salut", "Farewell"), (System.GetText("hi"), System.GetText("bye")));
    }

    [Fact]
    public void What_is_shown_follows_the_language()
    {
        SceneObject scene = SceneObject.Blueprint("scene", rect: true);
        scene.AddComponent<LocalizationScript>().jsonScript = new TextAsset { Text = First };
        scene.AddComponent<LocalizationScript>().jsonScript = new TextAsset { Text = Second };
        scene.AddComponent<Text>();
        scene.AddComponent<LocalizationTextUI>().id = "hi";
        Sprite english = new(new Texture(1, 1, null), default);
        scene.AddComponent<Image>();
        scene.AddComponent<LocalizationImage>().spriteInfos = [new() { sprite = english }];
        // Components are filled in on the blueprint, and the copy is the one that is run and
        // checked.
        scene = scene.Copy();
        Text text = scene.GetComponent<Text>()!;
        Image image = scene.GetComponent<Image>()!;
        Host.Step();
        Assert.Equal(("Hello", english), (text.Content, image.Sprite));

        System.onLanguageChanged += language => Story.Add(language);
        System.Language = SystemLanguage.French;
        // Setting the same language again must raise no second event, so the story holds "French"
        // once.
        System.Language = SystemLanguage.French;
        Assert.Equal(("Salut", null, "French"), (text.Content, image.Sprite, Story.Take()));
        System.FallbackLanguage = SystemLanguage.English;
        System.Language = SystemLanguage.German;
        // No sprite exists for German, so the image falls back to English while the text has its
        // own German entry.
        Assert.Equal(("Hallo", english), (text.Content, image.Sprite));

        scene.DestroyNow();
        System.Language = SystemLanguage.English;
        // Destroying the scene takes its scripts out of the system, so even a known id now gives
        // an empty text.
        Assert.Equal("", System.GetText("hi"));
    }
}
