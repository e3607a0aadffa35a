namespace Keltro.User;

/// <summary>How much of a sea's goal is reached, in percent, with the value before for views that move from one to the other.</summary>
public class SeaPresecuredInfo
{
    const float Unknown = -1;

    public float prevValue = Unknown;
    public float currValue = Unknown;
    public bool isValueChanged;

    public void Update(long curr, long all)
    {
        float value = all == 0 ? 0 : (float)curr / all * 100;
        prevValue = currValue == Unknown ? value : currValue;
        currValue = value;
        isValueChanged = currValue != prevValue;
    }
}
