namespace Keltro.Popup;

/// <summary>The nick and picture that a player wants to have.</summary>
public readonly record struct NewProfileInfo(string nick, int picNum, string picUrl);
