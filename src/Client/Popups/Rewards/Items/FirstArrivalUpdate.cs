namespace Keltro.Popup;

/// <summary>What the server is asked for when a reward lands whose effect the client can't work out.</summary>
public enum FirstArrivalUpdate
{
    UserCore = 0,
    SeaStory = 1,
}
