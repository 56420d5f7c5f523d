namespace Engine;

/// <summary>Made-up advertisers for a computer that has none.</summary>
public sealed class LocalAds : IAdService
{
    private readonly Dictionary<string, LocalAdNetwork> _networks = [];

    /// <summary>Who draws an advert that is to be shown, over everything else. Without one, it is shown without a picture.</summary>
    public Func<LocalAdSlot, GameObject>? PictureFactory { get; set; }

    /// <summary>What goes wrong with loading and showing; to be set by hand.</summary>
    public AdTrouble LoadTrouble { get; set; }

    public AdTrouble ShowTrouble { get; set; }

    public bool IsCovering => _networks.Values.Any(network => network.FullScreen.IsShown);

    public LocalAdNetwork GetNetwork(string name)
    {
        if (!_networks.TryGetValue(name, out LocalAdNetwork? network)) _networks[name] = network = new LocalAdNetwork(name, this);
        return network;
    }

    public bool HandleBackKey()
    {
        if (!IsCovering) return false;
        foreach (LocalAdNetwork network in _networks.Values)
        {
            if (network.FullScreen is { IsShown: true, Request.IsClosedByBack: true } shown) shown.Close();
        }
        return true;
    }

    IAdNetwork IAdService.GetNetwork(string name) => GetNetwork(name);
}

/// <summary>How an advertiser lets the game down.</summary>
public enum AdTrouble
{
    None, Slow, Silent, Failing, Twice,

    /// <summary>The call itself fails.</summary>
    Broken,

    /// <summary>The end comes before the beginning.</summary>
    OutOfOrder,

    /// <summary>The picture is gone, and nobody says so.</summary>
    Gone,
}
