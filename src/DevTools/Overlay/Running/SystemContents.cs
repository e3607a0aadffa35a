/*
 * Rebuilds a text of system facts once a second while the panel is on. SetActive starts the
 * refreshing routine on this component; each round clears the shared string builder, lets
 * WriteFacts and WriteBundles append to it, and shows the result. The uptime is counted apart from
 * that, by a routine that Awake starts on the DeveloperTools instance.
 */
namespace SlotGame.DeveloperTools;

using System.Collections;
using System.Runtime.InteropServices;
using System.Text;
using Keltro;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>Tells what the game runs on, how much memory it takes and which bundles it holds.</summary>
public sealed class SystemContents : DeveloperToolsContents
{
    const long Megabyte = 1 << 20;

    public Text systemText;

    readonly StringBuilder stringBuilder = new();
    long uptimeSec;

    /// <summary>
    /// Closes the colour tag before the value, so what callers append next has the text's own
    /// colour.
    /// </summary>
    public static void SetTitle(StringBuilder stringBuilder, string title) => stringBuilder.Append("<color=#FF6A00>").Append(title).Append("  :  </color>");

    public override void Initialize()
    {
    }

    public override void SetActive(bool isOn)
    {
        base.SetActive(isOn);
        // Ends a routine that is still running, so switching on twice doesn't leave two of them
        // writing the same text.
        StopAllRoutines();
        if (IsOn)
            StartRoutine(UpdateSystemInfo());
    }

    /// <summary>
    /// This routine can't run on the component itself, because SetActive stops all routines there
    /// and would end the count.
    /// </summary>
    protected override void Awake() => DeveloperTools.Instance.StartRoutine(UpdateUptime());

    IEnumerator UpdateUptime()
    {
        while (true)
        {
            uptimeSec++;
            yield return Wait.Seconds(1);
        }
    }

    IEnumerator UpdateSystemInfo()
    {
        while (true)
        {
            stringBuilder.Clear();
            WriteFacts();
            // The facts appear without the list of bundles as long as the bundle system is absent
            // or not initialised.
            if (AssetBundleSystem.InstanceOrNull is { } bundles && bundles.IsInitialize())
                WriteBundles(bundles);
            systemText.Content = stringBuilder.ToString();
            yield return Wait.Seconds(1);
        }
    }

    void WriteFacts()
    {
        TimeSpan uptime = TimeSpan.FromSeconds(uptimeSec);
        Rect safe = Screen.SafeArea;
        GraphicsDevice graphics = World.Current!.Services.GraphicsDevice;
        // The committed size dates from the last garbage collection and can be less than what is
        // allocated now. Taking the greater of the two keeps the unused part from going negative:
        // 50 MB allocated and 80 MB committed leave 30 unused, while 90 and 80 leave 0.
        long allocated = GC.GetTotalMemory(false), reserved = Math.Max(allocated, GC.GetGCMemoryInfo().TotalCommittedBytes);
        WriteGroup(("Uptime", $"{uptime.Hours:D2}h {uptime.Minutes:D2}m {uptime.Seconds:D2}s"));
        WriteGroup(("App Version", AppService.GetAppVersion()), ("Pelmora Engine Version", typeof(World).Assembly.GetName().Version));
        WriteGroup(
            ("OS", RuntimeInformation.OSDescription),
            ("Screen Size", $"{Screen.Width} x {Screen.Height}"),
            ("Screen SafeArea", $"(x:{safe.XMin}, y:{safe.YMin}, width:{safe.Width}, height:{safe.Height})"),
            ("Device Model", $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores"),
            ("Device Name", Environment.MachineName),
            ("Device Type", SlotGame.Device.GetDeviceType()));
        WriteGroup(("Graphics Device Name", graphics.Name), ("Graphics Device Memory Size", graphics.Megabytes), ("Graphics Device Vendor", graphics.Vendor));
        WriteGroup(
            ("Reserved Memory", $"{reserved / Megabyte}mb"),
            ("Unused Reserved Memory", $"{(reserved - allocated) / Megabyte}mb"),
            ("Allocated Memory", $"{allocated / Megabyte}mb"));
    }

    /// <summary>
    /// An empty line closes the group. A value of null appends nothing, so only its title is shown.
    /// </summary>
    void WriteGroup(params ReadOnlySpan<(string Title, object? Value)> lines)
    {
        foreach ((string title, object? value) in lines)
        {
            SetTitle(stringBuilder, title);
            stringBuilder.Append(value).Append('\n');
        }
        stringBuilder.Append('\n');
    }

    void WriteBundles(AssetBundleSystem bundles)
    {
        SetTitle(stringBuilder, "Loaded AssetBundles - Not Addressable");
        foreach (string name in bundles.GetAllLoadedAssetBundleNames())
        {
            // Three cases: a name without a bundle, a bundle whose original is null, and one with
            // both, which alone shows its hash.
            string state = bundles.GetLoadedAssetBundle(name) is not { } bundle ? " (null) "
                : bundles.GetLoadedOriginalAssetBundle(name) is null ? " (origin null) "
                : $" hash: {bundle.Hash} ";
            stringBuilder.Append("\n - ").Append(name).Append(state);
        }
    }
}
