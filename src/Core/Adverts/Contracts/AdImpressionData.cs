namespace Framework.Ads;

/// <summary>What the mediation network says of an advert that was seen.</summary>
public sealed record AdImpressionData(
    string AdPlatform, string AdNetwork, string AdUnit, string AdFormat, string AdCurrency, double? AdRevenue)
{
    internal static AdImpressionData Of(AdImpression seen) =>
        new(AdNetworkNames.IRON_SOURCE, seen.Network, seen.Unit, seen.Instance, "USD", seen.Revenue);
}
