/*
 * Counts the badges that are on and hands the number to the text, to onCountChange and to the root
 * object. OnEnable fills an empty list from the children, subscribes through Renew and counts
 * once; from then on a badge's onChanged leads to UpdateAll.
 */
namespace Keltro.Lobby;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Tells how many badges of a group are on, for a menu that hides them.</summary>
public class BadgeCounter : Component
{
    public SceneObject? root;
    public Text? countText;
    public BoundEvent onActivate = new();
    public BoundEvent onDeactivate = new();
    public BoundEvent<int> onCountChange = new();

    /// <summary>Without any, all badges below.</summary>
    public List<Badge> badges = [];

    public void Add(Badge badge)
    {
        if (badges.Contains(badge))
            return;
        // Only the subscriptions are renewed here; the new badge enters the count with the next
        // UpdateAll.
        badges.Add(badge);
        Renew();
    }

    public void Remove(Badge badge)
    {
        if (!badges.Remove(badge))
            return;
        // The badge has left the list, so Unsubscribe no longer reaches it and its handler has to
        // go here.
        badge.onChanged -= OnChanged;
        Renew();
    }

    public void UpdateAll()
    {
        int count = badges.Count(badge => badge.IsOn());
        if (countText.Exists())
            countText.Content = count.ToString(CultureInfo.InvariantCulture);
        onCountChange.Invoke(count);
        if (!root.Exists())
            return;
        root.SetActive(count > 0);
        (count > 0 ? onActivate : onDeactivate).Invoke();
    }

    protected override void OnEnable()
    {
        if (badges.Count == 0)
            badges = GetComponentsInChildren<Badge>(true);
        Renew();
        UpdateAll();
    }

    protected override void OnDisable() => Unsubscribe();

    void Renew()
    {
        // Dropping the handlers first keeps a repeated call from subscribing twice.
        Unsubscribe();
        if (!IsActiveAndEnabled)
            return;
        foreach (Badge badge in badges)
            badge.onChanged += OnChanged;
    }

    void Unsubscribe()
    {
        foreach (Badge badge in badges)
            badge.onChanged -= OnChanged;
    }

    void OnChanged(Badge.FlagType type, bool isOn) => UpdateAll();
}
