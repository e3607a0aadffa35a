namespace Keltro.User;

/// <summary>Tells how many seconds are left.</summary>
public delegate void RemainingSecEvent(long seconds);
