namespace Keltro.User;

using System.Globalization;

/// <summary>Where the player has been, which the server remembers with the account.</summary>
partial class MyOcean
{
    public const string KEY_VISIT = "sea_visit";
    public const string KEY_LATEST_UNLOCKED_SEA = "k_lul_sea";

    /// <summary>Setting it makes the current sea a visited one, or a new one again.</summary>
    public bool IsFirstVisitToCurrentSea
    {
        get => !ContainsVisitSea(CurrentSeaID);
        set
        {
            List<int> visited = ReadVisitedSeas();
            if (visited.Contains(CurrentSeaID) != value)
                return;
            if (value)
                visited.RemoveAll(id => id == CurrentSeaID);
            else
                visited.Add(CurrentSeaID);
            KeltroPrefs.SetRemoteValue(KEY_VISIT, string.Join(',', visited), allowEmptyValue: true);
        }
    }

    public bool ContainsVisitSea(int id) => ReadVisitedSeas().Contains(id);

    public void ClearSeaVisit() => KeltroPrefs.SetRemoteValue(KEY_VISIT, "", allowEmptyValue: true);

    public void WriteLatestUnlockedSeaID(int id) =>
        KeltroPrefs.SetRemoteValue(KEY_LATEST_UNLOCKED_SEA, id.ToString(CultureInfo.InvariantCulture));

    /// <summary>0 when no sea has been unlocked yet.</summary>
    public int ReadLatestUnlockedSeaID() =>
        int.TryParse(KeltroPrefs.GetRemoteValue(KEY_LATEST_UNLOCKED_SEA, "0"), CultureInfo.InvariantCulture, out int id) ? id : 0;

    static List<int> ReadVisitedSeas() => NumberList.Parse(KeltroPrefs.GetRemoteValue(KEY_VISIT));
}
