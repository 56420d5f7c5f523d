namespace Framework.Ads;

/// <summary>
/// The list of advert networks, with their order and whether each is switched on. It is read from a JSON file of the web host, and the
/// fields are named as in that file.
/// </summary>
public class AdNetworks
{
    public AdNetworkInfo[]? config;

    /// <summary>Whether the list names any network.</summary>
    public bool Initialized => config is { Length: > 0 };

    /// <summary>Returns the entry of a network, or null if the list doesn't name it.</summary>
    public AdNetworkInfo? GetNetworkInfo(string name) => config?.FirstOrDefault(entry => entry.network == name);
}

/// <summary>One network in the list of <see cref="AdNetworks"/>.</summary>
public class AdNetworkInfo
{
    public int priority; // the network with the lowest number comes first
    public string? network; // one of AdNetworkNames
    public bool enabled;
}

/// <summary>The names that networks have in the host's list. The game can't show adverts of those that are marked as not used.</summary>
public static class AdNetworkNames
{
    public const string ADMOB = "admob"; // not used
    public const string IRON_SOURCE = "ironsource";
    public const string KIDOZ = "kidoz";
    public const string SUPER_AWESOME = "super_awesome_ads";
    public const string HUAWEI = "huawei"; // not used
    public const string MOCK = "mock"; // not used
}

/// <summary>Looks something up in a list of networks, and logs a warning if the list is empty.</summary>
public static class AdNetworksExtension
{
    private const int PRIORITY_OF_UNLISTED = -1;

    /// <summary>Does the same as <see cref="AdNetworks.GetNetworkInfo"/>, but warns if the list is empty.</summary>
    public static AdNetworkInfo? GetAdNetworkInfo(this AdNetworks networks, string name)
    {
        WarnIfEmpty(networks);
        return networks.GetNetworkInfo(name);
    }

    /// <summary>
    /// Returns the rank of a network: the one with the lowest number comes first. Ask <see cref="GetAdEnabled"/> before, because a network
    /// that isn't in the list has the number -1.
    /// </summary>
    public static int GetAdPriority(this AdNetworks networks, string name) =>
        networks.GetAdNetworkInfo(name)?.priority ?? PRIORITY_OF_UNLISTED;

    /// <summary>Whether the list names a network and has it switched on.</summary>
    public static bool GetAdEnabled(this AdNetworks networks, string name) => networks.GetAdNetworkInfo(name) is { enabled: true };

    /// <summary>Whether at least one network is switched on.</summary>
    public static bool GetAnyEnabled(this AdNetworks networks)
    {
        WarnIfEmpty(networks);
        return networks.config?.Any(entry => entry.enabled) == true;
    }

    private static void WarnIfEmpty(AdNetworks networks)
    {
        if (!networks.Initialized) Log.Warning("AdNetworks not initialized");
    }
}
