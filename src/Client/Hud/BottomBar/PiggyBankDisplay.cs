namespace Keltro.UI;

/// <summary>The piggy bank's place in the bottom bar. It looks after itself.</summary>
public class PiggyBankDisplay : BaseMetaFeatureDisplay
{
    public PiggyBankHUD piggyBankHUD;
}
