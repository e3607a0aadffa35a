/*
 * Keeps the maker's addresses, and a few other texts of the configuration, in one dictionary under
 * the names of the properties that show them. Take goes through the table of configuration keys
 * and stores each value it finds under the members listed for it. The properties have no fields:
 * Get and Set receive the property's name from the compiler and use it to reach the same entries.
 * Forget empties the dictionary, after which the properties read as empty until Take or a setter
 * runs again.
 */
namespace orvane.Client.Util;

using System.Runtime.CompilerServices;

partial class Util
{
    /// <summary>Where the maker's pages and services are, as the configuration service tells at the start. Empty until then.</summary>
    public static class OrvaneURLS
    {
        /// <summary>
        /// Keyed by property name, such as "NoticeURL", and not by the configuration's key,
        /// "notice".
        /// </summary>
        static readonly Dictionary<string, string> addresses = [];

        /// <summary>The keys of the configuration, and what takes their values.</summary>
        static readonly (string Key, string[] Members)[] keys =
        [
            ("notice", [nameof(NoticeURL)]),
            ("coupon", [nameof(CouponURL)]),
            ("selfAuth", [nameof(SelfAuthURL), nameof(OringCertURL)]),
            ("terms", [nameof(TermsInfoURL), nameof(TZTermsInfoURL)]),
            ("palqoAuth", [nameof(PalqoAuthURL)]),
            ("palqoCoinShop", [nameof(PalqoCoinURL)]),
            ("palQoOpenClientID", [nameof(PalqoOpenClientID)]),
            ("palQoWebLoginURL", [nameof(PalqoWebLoginURL)]),
            ("palQoCoinAuth", [nameof(PalqoCoinAuthURL)]),
            ("openIDConnectionString", [nameof(OpenIDConnectionString)]),
            ("uppInfo", [nameof(UPPInfoURL)]),
            ("Tansoro2OrvaneTransfer", [nameof(TZTransferURL)]),
            ("TZPCTransferURL", [nameof(TZPCTransferURL)]),
            ("tzserviceurl", [nameof(TZServiceURL)]),
            ("gameguideurl", [nameof(GameGuideURL)]),
            ("customerserviceurl", [nameof(CustomerServiceURL)]),
            ("customerinquiryurl", [nameof(CustomerInquiryURL)]),
            ("tzagreementurl", [nameof(TZAgreementURL)]),
            ("orvaneQuenloURL", [nameof(OrvaneQuenloURL)]),
            ("projectQuenloURL", [nameof(ProjectQuenloURL)]),
            ("projectName", [nameof(ProjectName)]),
            ("deskorashopurl", [nameof(DeskoraShopURL)]),
            ("oneStoreBPURL", [nameof(OneStoreBPURL)]),
            ("oneStoreBPRemainURL", [nameof(OneStoreBPRemainURL)]),
            ("vardelURL", [nameof(VardelURL)]),
        ];

        /// <summary>
        /// The getter passes "NoticeURL" to Get without writing it. Take stored the value of
        /// "notice" under that same name by way of nameof, so the two meet even after the property
        /// is renamed.
        /// </summary>
        public static string NoticeURL { get => Get(); set => Set(value); }

        public static string CouponURL { get => Get(); set => Set(value); }

        /// <summary>From the login on it names the player.</summary>
        public static string SelfAuthURL { get => Get(); set => Set(value); }

        /// <summary>What <see cref="SelfAuthURL"/> is made from.</summary>
        public static string OringCertURL { get => Get(); set => Set(value); }

        /// <summary>
        /// Starts with the same value as TZTermsInfoURL, as both are listed under "terms". They are
        /// separate entries, so setting one leaves the other.
        /// </summary>
        public static string TermsInfoURL { get => Get(); set => Set(value); }

        public static string TZTermsInfoURL { get => Get(); set => Set(value); }

        public static string PalqoAuthURL { get => Get(); set => Set(value); }

        public static string PalqoCoinURL { get => Get(); set => Set(value); }

        /// <summary>
        /// Some keys of this group begin with "palqo" and others with "palQo". The table has to
        /// spell each one as the configuration does.
        /// </summary>
        public static string PalqoOpenClientID { get => Get(); set => Set(value); }

        public static string PalqoWebLoginURL { get => Get(); set => Set(value); }

        public static string PalqoCoinAuthURL { get => Get(); set => Set(value); }

        /// <summary>
        /// Identities.Portal sends this as the connection of a login, so the configuration must
        /// have been taken before a portal login is made.
        /// </summary>
        public static string OpenIDConnectionString { get => Get(); set => Set(value); }

        public static string UPPInfoURL { get => Get(); set => Set(value); }

        /// <summary>
        /// Its configuration key, "Tansoro2OrvaneTransfer", doesn't resemble the property's name;
        /// the table is the one place that links them.
        /// </summary>
        public static string TZTransferURL { get => Get(); set => Set(value); }

        public static string TZPCTransferURL { get => Get(); set => Set(value); }

        public static string TZServiceURL { get => Get(); set => Set(value); }

        public static string GameGuideURL { get => Get(); set => Set(value); }

        public static string CustomerServiceURL { get => Get(); set => Set(value); }

        public static string CustomerInquiryURL { get => Get(); set => Set(value); }

        public static string TZAgreementURL { get => Get(); set => Set(value); }

        public static string OrvaneQuenloURL { get => Get(); set => Set(value); }

        public static string ProjectQuenloURL { get => Get(); set => Set(value); }

        /// <summary>The game's name in logs.</summary>
        public static string ProjectName { get => Get(); set => Set(value); }

        public static string DeskoraShopURL { get => Get(); set => Set(value); }

        public static string OneStoreBPURL { get => Get(); set => Set(value); }

        public static string OneStoreBPRemainURL { get => Get(); set => Set(value); }

        /// <summary>The service for accounts by e-mail.</summary>
        public static string VardelURL { get => Get(); set => Set(value); }

        /// <summary>This and the next two are only known once a page asks for them.</summary>
        public static string SetLimitLoseURL { get => Get(); set => Set(value); }

        /// <summary>
        /// The table has no row for this one, SetLimitLoseURL or UPPTestURL, so Take doesn't fill
        /// them and they read as empty until their setters are used.
        /// </summary>
        public static string LimitLoseURL { get => Get(); set => Set(value); }

        public static string UPPTestURL { get => Get(); set => Set(value); }

        /// <summary>Keys that the configuration lacks leave their members as they are.</summary>
        internal static void Take(IReadOnlyDictionary<string, string> configuration)
        {
            // One value can go to several members: "selfAuth" fills both SelfAuthURL and
            // OringCertURL. Keys outside the table are ignored, while an empty value that is
            // present does overwrite. Taking a configuration again after the login replaces the
            // SelfAuthURL that names the player with the plain one.
            foreach ((string key, string[] members) in keys)
                if (configuration.TryGetValue(key, out string? value))
                    foreach (string member in members)
                        addresses[member] = value;
        }

        /// <summary>
        /// Also drops what was set through the properties, not just what came from the
        /// configuration.
        /// </summary>
        internal static void Forget() => addresses.Clear();

        /// <summary>
        /// Has to be called straight from the property, since the compiler fills in the name of the
        /// calling member; a helper in between would look up its own name. A missing entry gives
        /// empty text, not null.
        /// </summary>
        static string Get([CallerMemberName] string member = "") => addresses.GetValueOrDefault(member, "");

        /// <summary>
        /// Adds the entry or overwrites it. The name comes from the calling property as in Get, so
        /// a property needs no row in the table to be settable.
        /// </summary>
        static void Set(string value, [CallerMemberName] string member = "") => addresses[member] = value;
    }
}
