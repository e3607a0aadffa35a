/*
 * Lights as many stars as the count says and picks the title's shot from the same number. SetCount
 * compares each star with the state remembered in starStateList and triggers just those that
 * differ, so a repeated count leaves the stars alone. Awake sizes that list from starList, so it
 * has to run before the first SetCount.
 */
namespace SlotGame.Machine.S1041;

using Pelmora.Engine;

/// <summary>A star for every free game, under a sign that takes more shots the nearer the super one is.</summary>
public sealed class SuperBonusHUD1041 : Component
{
    const string TRIGGER_ON = "On", TRIGGER_ON_IDLE = "OnIdle", TRIGGER_OFF = "Off", TRIGGER_OFF_IDLE = "OffIdle";
    const string TRIGGER_EMPTY = "empty", TRIGGER_SHOT1 = "shot1", TRIGGER_SHOT2 = "shot2", TRIGGER_SHOT3 = "shot3";
    const string TRIGGER_SHADOW_ON = "on", TRIGGER_SHADOW_OFF = "off";

    [Plays(TRIGGER_ON, TRIGGER_ON_IDLE, TRIGGER_OFF, TRIGGER_OFF_IDLE)]
    public Animator[] starList = [];
    public SortingGroup starSortingOrder;

    [Plays(TRIGGER_EMPTY, TRIGGER_SHOT1, TRIGGER_SHOT2, TRIGGER_SHOT3)]
    public Animator title;
    public SortingGroup titleSortingGroup;

    [Plays(TRIGGER_SHADOW_ON, TRIGGER_SHADOW_OFF)]
    public Animator shadow;

    bool[] starStateList = [];
    int count;

    public int GetCount() => count;

    public void SetCount(int count, bool useAnimation, bool playTitleAnimation)
    {
        this.count = count;
        for (int i = 0; i < starList.Length; i++)
        {
            bool isOn = i < count;
            // From 3 to 5 stars, indexes 3 and 4 get a trigger and the rest keep their animation.
            if (starStateList[i] == isOn)
                continue;
            starStateList[i] = isOn;
            starList[i].SetTrigger(isOn ? useAnimation ? TRIGGER_ON : TRIGGER_ON_IDLE : useAnimation ? TRIGGER_OFF : TRIGGER_OFF_IDLE);
        }
        // A count of 0 shows the empty sign, 1 to 4 shot1, 5 to 9 shot2, and 10 or more shot3.
        // This fires even if the count is the same as before.
        if (playTitleAnimation)
            title.SetTrigger(count switch { < 1 => TRIGGER_EMPTY, < 5 => TRIGGER_SHOT1, < 10 => TRIGGER_SHOT2, _ => TRIGGER_SHOT3 });
    }

    public void SetShadowActive(bool isOn) => shadow.SetTrigger(isOn ? TRIGGER_SHADOW_ON : TRIGGER_SHADOW_OFF);

    public void SetTitleSortingOrder(int order) => titleSortingGroup.sortingOrder = order;

    public void SetStarSortingOrder(int order) => starSortingOrder.sortingOrder = order;

    protected override void Awake()
    {
        // All entries start as off, so a first SetCount of 0 triggers no star.
        starStateList = new bool[starList.Length];
        foreach (Animator star in starList)
            star.SceneObject.SetActive(true);
        SetShadowActive(true);
    }
}
