namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Tells the animator beside a text when its number has counted to the end.</summary>
public sealed class CountLanding : Component
{
    public const string Landed = "Landed";

    Text text;
    bool isCounting;

    protected override void Awake() => text = GetComponent<Text>()!;

    protected override void OnEnable() => isCounting = false;

    protected override void LateUpdate()
    {
        bool wasCounting = isCounting;
        isCounting = text.IsCounting();
        if (wasCounting && !isCounting && text.GetNumber() > 0)
            GetComponent<Animator>()?.SetTrigger(Landed);
    }
}
