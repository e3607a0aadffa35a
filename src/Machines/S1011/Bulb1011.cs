namespace SlotGame.Machine.S1011;

using Pelmora.Engine;

/// <summary>The strings of lights, which twinkle, run or flash with what the machine does.</summary>
public sealed class Bulb1011 : Component
{
    public SceneObject idleObject, winObject, spinObject;

    public void Idle() => Show(idleObject);

    public void Win() => Show(winObject);

    public void Spin() => Show(spinObject);

    void Show(SceneObject shown)
    {
        foreach (SceneObject lights in (ReadOnlySpan<SceneObject>)[idleObject, winObject, spinObject])
            lights.SetActive(lights == shown);
    }
}
