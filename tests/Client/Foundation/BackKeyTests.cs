/*
 * Checks who gets the back key when several targets wait for it. Targets lie in a row, and the
 * system asks only the last one; adding, raising and removing change who that is. The first tests
 * use plain targets that write their title to Story, the later ones real BackKeyCatcher
 * components, which join and leave as their objects are switched on and off.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;

public class BackKeyTests : GameTest
{
    [Fact]
    public void OnlyTheLatestTargetIsAsked()
    {
        BackButtonSystem system = BackButtonSystem.Instance;
        Target scene = new("scene", Story), first = new("first", Story), second = new("second", Story);
        // With nobody there the key does nothing, and adding null leaves no entry.
        system.Back();
        system.Add(null);
        // The second "first" is ignored: it is neither entered twice nor moved to the end.
        foreach (Target target in (Target[])[scene, first, second, first])
            system.Add(target);
        Assert.Equal([scene, first, second], system.GetEnumerable());

        system.Back();
        // A target that refuses also blocks the key for those below it: this press writes nothing,
        // and "first" has its turn only once "second" is removed.
        second.MayGo = false;
        system.Back();
        system.Remove(second);
        system.Back();
        system.Remove(first);
        system.Back();
        system.Add(first);
        // Pop hands out the last target but leaves it in its place, hence the count of 2 with
        // "scene" and "first".
        Assert.Same(first, system.Pop());
        Assert.Equal("second first scene", Story.Take());
        Assert.Equal((2, true, false), (system.Count, system.Contains(first), system.Contains(second)));
    }

    [Fact]
    public void ASceneIsOnlyAskedWhenNoPopupIsThere()
    {
        BackButtonSystem system = BackButtonSystem.Instance;
        Target scene = new("scene", Story), early = new("early popup", Story);
        system.Add(early);
        // Goes below the popup although it was added later; the repeated call changes nothing.
        system.AddFirst(scene);
        system.AddFirst(scene);
        system.Back();
        system.Remove(early);
        system.Back();
        Assert.Equal("early popup scene", Story.Take());
        Assert.Equal(1, system.Count);
    }

    /// <summary>What is open within a popup still goes before the popup itself.</summary>
    [Fact]
    public void WhatIsRaisedIsAskedFirstAndGivesTheKeyBack()
    {
        BackButtonSystem system = BackButtonSystem.Instance;
        BackKeyCatcher gift = NewCatcher("gift", null), story = NewCatcher("story", gift.Transform), shop = NewCatcher("shop", null);
        system.Back();
        // Raises the gift together with the story inside it, and the story stays above. Before
        // this the shop, added last, got the key.
        system.Raise(gift.Transform);
        system.Back();
        story.SceneObject.SetActive(false);
        system.Back();
        gift.SceneObject.SetActive(false);
        system.Back();
        Assert.Equal("shop story gift shop", Story.Take());
        // Catchers that were switched off are gone from the row, not merely skipped.
        Assert.Equal([shop], system.GetEnumerable());

        BackKeyCatcher NewCatcher(string name, Transform? parent)
        {
            BackKeyCatcher catcher = new SceneObject(name, parent).AddComponent<BackKeyCatcher>();
            catcher.onBack.Add(() => Story.Add(name));
            return catcher;
        }
    }

    /// <summary>Such as the cross of a popup that is still opening, or waits for the server.</summary>
    [Fact]
    public void TheKeyPressesNoButtonThatAClickCouldNotPress()
    {
        CanvasGroup window = New<CanvasGroup>();
        Button cross = window.SceneObject.AddComponent<Button>();
        BackKeyCatcher catcher = cross.SceneObject.AddComponent<BackKeyCatcher>();
        Assert.True(catcher.CanBack());
        // The group blocks its buttons, and the catcher follows the button's state without being
        // told.
        window.interactable = false;
        Assert.False(catcher.CanBack());
    }

    sealed class Target(string title, Story story) : IBackable
    {
        public bool MayGo = true;

        public string name => title;

        public bool CanBack() => MayGo;

        public void GoBack() => story.Add(title);
    }
}
