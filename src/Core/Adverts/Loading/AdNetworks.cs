namespace Framework.Ads;

/// <summary>Which networks are on, and in which order: a document of the host's.</summary>
public class AdNetworks
{
    public AdNetworkInfo[]? config;

    public bool Initialized => config is { Length: > 0 };

    /// <summary>The first of that very name.</summary>
    public AdNetworkInfo? GetNetworkInfo(string name) => config?.FirstOrDefault(entry => entry.network == name);
}

public class AdNetworkInfo
{
    public int priority; // the lowest comes first
    public string? network;
    public bool enabled;
}

public static class AdNetworkNames
{
    public const string ADMOB = "admob";
    public const string IRON_SOURCE = "ironsource";
    public const string KIDOZ = "kidoz";
    public const string SUPER_AWESOME = "super_awesome_ads";
    public const string HUAWEI = "huawei";
    public const string MOCK = "mock";
}

public static class AdNetworksExtension
{
    private const int NO_PRIORITY = -1;

    public static AdNetworkInfo? GetAdNetworkInfo(this AdNetworks networks, string name)
    {
        CheckInitialized(networks);
        return networks.GetNetworkInfo(name);
    }

    public static int GetAdPriority(this AdNetworks networks, string name) =>
        networks.GetAdNetworkInfo(name)?.priority ?? NO_PRIORITY;

    public static bool GetAdEnabled(this AdNetworks networks, string name) => networks.GetAdNetworkInfo(name) is { enabled: true };

    public static bool GetAnyEnabled(this AdNetworks networks) =>
        CheckInitialized(networks) && networks.config!.Any(entry => entry.enabled);

    private static bool CheckInitialized(AdNetworks networks)
    {
        if (!networks.Initialized) Log.Warning("AdNetworks not initialized");
        return networks.Initialized;
    }
}
