/*
 * Registers the JSON texts under an id in Awake and, if clearOnDestory is set, removes them in
 * OnDestroy.
 */
namespace SlotGame.Localization;

using Pelmora.Engine;

/// <summary>Brings the texts of a scene along.</summary>
public sealed class LocalizationScript : Component
{
    public string id = "";
    public bool clearOnDestory = true;
    public TextAsset? jsonScript;

    protected override void Awake()
    {
        // AddScript ignores an id that is taken, so an unnamed script goes by its instance id.
        if (string.IsNullOrEmpty(id))
            id = $"{InstanceId}";
        if (jsonScript.Exists())
            LocalizationSystem.Instance.AddScript(id, jsonScript.Text);
    }

    protected override void OnDestroy()
    {
        if (clearOnDestory && jsonScript is not null)
            LocalizationSystem.Instance.RemoveScript(id);
    }
}
