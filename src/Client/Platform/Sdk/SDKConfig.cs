/*
 * Picks the settings of one environment and keeps them until a new world begins. Initialize has
 * GetSdkInfo build the SDKInfo subclass for the chosen type and stores it for GetCurrentSdkInfo to
 * hand out. The subclasses take their keys from ServerSettings.Current when they are built, so
 * those settings must be in place by then. The project's ids are put together later, when
 * GetEngineProjectInfo is first read.
 */
using Keltro.Net;

/// <summary>What differs between the environments of the game. The first choice holds for the whole run.</summary>
public static class SDKConfig
{
    static SDKInfo? currentSdkInfo;

    /// <summary>
    /// Runs at the first use of this class. From then on the beginning of a world clears the
    /// choice, and Initialize has to be called again.
    /// </summary>
    static SDKConfig() => Pelmora.Engine.World.Beginning += () => currentSdkInfo = null;

    /// <summary>
    /// These numbers aren't zone indexes and can't be cast to them: Dev is 0 here but zone 2, Qa is
    /// 1 but zone 0, and Real is 2 but zone 1.
    /// </summary>
    public enum SDKType
    {
        Dev = 0,
        Qa = 1,
        Real = 2,
    }

    /// <summary>Null until an environment is chosen.</summary>
    public static SDKInfo? GetCurrentSdkInfo => currentSdkInfo;

    /// <summary>
    /// A later call changes nothing while a choice stands: Qa followed by Real leaves Qa, without
    /// an error.
    /// </summary>
    public static void Initialize(SDKType sdkType) => currentSdkInfo ??= GetSdkInfo(sdkType);

    /// <summary>Every environment shares the live one's social app.</summary>
    public static SDKInfo GetSdkInfo(SDKType buildType)
    {
        // A value outside the enumeration gets the development settings instead of an exception.
        SDKInfo info = buildType switch
        {
            SDKType.Qa => new QASdkInfo(),
            SDKType.Real => new RealSdkInfo(),
            _ => new DevSdkInfo(),
        };
        // Replaces the app id that the constructor took from the environment's own keys. A
        // RealSdkInfo is built just to read the id from it.
        info.facebookAppID = new RealSdkInfo().facebookAppID;
        return info;
    }

    /// <summary>
    /// Builds a new object and leaves the current choice alone, so it can be asked for an
    /// environment other than the running one.
    /// </summary>
    public static SDKInfo GetSdkInfoForBuild(SDKType buildType) => GetSdkInfo(buildType);

    /// <summary>The settings of one environment.</summary>
    public abstract class SDKInfo
    {
        EngineProjectInfo? engineProjectInfo;

        /// <summary>
        /// The keys are copied here, so a later change of ServerSettings.Current doesn't reach an
        /// object that is already built.
        /// </summary>
        protected SDKInfo(ServerSettings.EnvironmentKeys keys)
        {
            backendSharedSettings = keys.BackendSharedSettings;
            facebookAppID = keys.FacebookAppId;
        }

        public string backendSharedSettings { get; }

        public string facebookAppID { get; internal set; }

        /// <summary>The platform's zone for this environment.</summary>
        public int orvaneZoneIndex { get; protected init; }

        public string analyticsServicesAosFile { get; protected init; } = "";

        public string analyticsServicesIosFile { get; protected init; } = "";

        /// <summary>Without it nothing is reported to the attribution service.</summary>
        public string attributionAPI { get; protected init; } = "";

        public string attributionSecret { get; protected init; } = "";

        /// <summary>
        /// Made at the first read and kept after that, so it uses the ServerSettings.Current of
        /// that moment, not of the constructor's.
        /// </summary>
        public EngineProjectInfo GetEngineProjectInfo => engineProjectInfo ??= CreateEngineProjectInfo();

        protected abstract EngineProjectInfo CreateEngineProjectInfo();
    }

    public sealed class DevSdkInfo : SDKInfo
    {
        public DevSdkInfo() : base(ServerSettings.Current.Dev)
        {
            orvaneZoneIndex = 2;
            analyticsServicesAosFile = "google-services-dev.json";
            analyticsServicesIosFile = "GoogleService-Info-dev.plist";
        }

        protected override EngineProjectInfo CreateEngineProjectInfo() => EngineProjectInfo.Test();
    }

    public sealed class QASdkInfo : SDKInfo
    {
        public QASdkInfo() : base(ServerSettings.Current.Qa)
        {
            orvaneZoneIndex = 0;
            analyticsServicesAosFile = "google-services-qa.json";
            analyticsServicesIosFile = "GoogleService-Info-qa.plist";
        }

        protected override EngineProjectInfo CreateEngineProjectInfo() => EngineProjectInfo.Test();
    }

    public sealed class RealSdkInfo : SDKInfo
    {
        public RealSdkInfo() : base(ServerSettings.Current.Real)
        {
            orvaneZoneIndex = 1;
            analyticsServicesAosFile = "google-services-real.json";
            analyticsServicesIosFile = "GoogleService-Info-real.plist";
            // The other two environments leave both attribution texts empty, which keeps their
            // runs out of the attribution reports.
            attributionAPI = ServerSettings.Current.AttributionApi;
            attributionSecret = ServerSettings.Current.AttributionSecret;
        }

        /// <summary>
        /// This is the one environment with the ads' test mode off; the other two go through
        /// EngineProjectInfo.Test.
        /// </summary>
        protected override EngineProjectInfo CreateEngineProjectInfo() =>
            new("Pelmora Casino - Live", ServerSettings.Current.Real, adsTestMode: false);
    }

    /// <summary>The cloud project, and the game's ids with the ads service.</summary>
    public sealed record EngineProjectInfo(string name, string cloudID, string adsIosGameID, string adsAndroidGameID, bool adsTestMode)
    {
        /// <summary>
        /// The ids are passed by position and are all strings, so the compiler wouldn't notice if
        /// the iOS and Android ones were swapped.
        /// </summary>
        internal EngineProjectInfo(string name, ServerSettings.EnvironmentKeys keys, bool adsTestMode)
            : this(name, keys.CloudId, keys.AdsIosGameId, keys.AdsAndroidGameId, adsTestMode)
        {
        }

        /// <summary>
        /// Gives the Android id on every device; the iOS id has to be read from its own property.
        /// </summary>
        public string GetGameID => adsAndroidGameID;

        /// <summary>Development and QA share theirs.</summary>
        internal static EngineProjectInfo Test() => new("Pelmora Casino - QA", ServerSettings.Current.Qa, adsTestMode: true);
    }
}
