namespace SlotGame.CustomYield;

/// <summary>The plain wait for something that can succeed, fail or be cancelled.</summary>
public class WaitForComplete : Generic<WaitForComplete>;
