namespace Keltro.User;

using System.Globalization;
using Pelmora.Engine;

/// <summary>The player as others see them.</summary>
public class MyProfile : IDisposable
{
    public const string KEY_PIC_NUM = "k_pic_num";

    /// <summary>The player has changed name or picture, here or through another platform.</summary>
    public event Action? OnPicUpdated;

    public string Nick { get; private set; } = "";

    /// <summary>The number of a built-in picture; 0 or less while none is chosen.</summary>
    public int PicNum { get; private set; }

    public string PicUrl { get; private set; } = "";

    public int Level { get; private set; }

    public int Seas { get; private set; }

    public long MaxWin { get; private set; }

    public long TotWin { get; private set; }

    public long ClapSent { get; private set; }

    /// <summary>What is being saved and not yet confirmed by the server.</summary>
    public string NickInSave { get; private set; } = "";

    public int PicNumInSave { get; private set; }

    public string PicUrlInSave { get; private set; } = "";

    public void Update(ProfileData? data)
    {
        if (data is null)
            return;
        Nick = data.nick ?? "";
        PicNum = data.pic_num;
        PicUrl = data.pic_url ?? "";
        Level = data.level;
        Seas = data.seas;
        MaxWin = data.max_win;
        TotWin = data.tot_win;
        ClapSent = data.clap_sent;
    }

    public void Update(string nick, int picNum, string picUrl)
    {
        Nick = nick;
        PicUrl = picUrl;
        PicNum = picNum;
        SavePicNum(picNum);
        OnPicUpdated.Tell(listener => listener());
    }

    public void Save(string nick, int picNum, string picUrl)
    {
        NickInSave = nick;
        PicUrlInSave = picUrl;
        PicNumInSave = picNum;
        SavePicNum(picNum);
    }

    public void SavePicNum(int picNum)
    {
        if (picNum > 0)
            KeltroPrefs.SetRemoteValue(KEY_PIC_NUM, picNum.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The picture to show: the chosen one, the remembered one, or any.</summary>
    public int LoadPicNum()
    {
        if (PicNum > 0)
            return PicNum;
        return int.TryParse(KeltroPrefs.GetRemoteValue(KEY_PIC_NUM, "0"), CultureInfo.InvariantCulture, out int remembered) && remembered > 0
            ? remembered
            : Chance.Range(1, ProfileIconSystem.Instance.AssetCount + 1);
    }

    public void Dispose() => OnPicUpdated = null;
}
