namespace Framework.Ads;

/// <summary>A report that an advert was seen, and how much the advertiser pays for it.</summary>
/// <param name="AdPlatform">The network that the game talks to.</param>
/// <param name="AdNetwork">The network from which that one got the advert.</param>
/// <param name="AdRevenue">The payment in <paramref name="AdCurrency"/>. Null if the network doesn't tell.</param>
public sealed record AdImpressionData(
    string AdPlatform, string AdNetwork, string AdUnit, string AdFormat, string AdCurrency, double? AdRevenue)
{
    /// <summary>Turns the report of the mediation network, the only one that reports payments, into one for the game.</summary>
    internal static AdImpressionData FromMediation(AdImpression seen) => new(
        AdPlatform: AdNetworkNames.IRON_SOURCE,
        AdNetwork: seen.Network,
        AdUnit: seen.Unit,
        AdFormat: seen.Instance,
        AdCurrency: "USD",
        AdRevenue: seen.Revenue);
}
