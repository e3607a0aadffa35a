namespace SlotGame.Machine;

using Pelmora.Engine;

static class PanelButtons
{
    /// <summary>Makes the panel's first button call this and nothing else. A panel without a button becomes an unseen one itself.</summary>
    public static void SetUpButton(this Component panel, Action onClick)
    {
        Button? button = panel.GetComponentInChildren<Button>(true);
        if (button is null)
        {
            button = panel.SceneObject.AddComponent<Button>();
            panel.SceneObject.AddComponent<TouchCatcher>();
        }
        button.transition = ControlTransition.None;
        button.clicked.RemoveAll();
        button.clicked.Add(onClick);
    }
}
