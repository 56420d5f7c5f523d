namespace Engine;

/// <summary>
/// Stands in for real advertisers on a computer that has none. Developers and tests can also make its adverts fail in the ways in
/// which real ones do.
/// </summary>
public sealed class LocalAds : IAdService
{
    private readonly Dictionary<string, LocalAdNetwork> _networks = [];

    /// <summary>Creates what is drawn for an advert while it is shown. If this is null, adverts are invisible.</summary>
    public Func<LocalAdSlot, GameObject>? PictureFactory { get; set; }

    /// <summary>What goes wrong when an advert is loaded.</summary>
    public AdTrouble LoadTrouble { get; set; }

    /// <summary>What goes wrong when an advert is shown.</summary>
    public AdTrouble ShowTrouble { get; set; }

    public bool IsCovering => _networks.Values.Any(network => network.FullScreen.IsShown);

    public LocalAdNetwork GetNetwork(string name)
    {
        if (!_networks.TryGetValue(name, out LocalAdNetwork? network))
        {
            network = new LocalAdNetwork(name, this);
            _networks[name] = network;
        }
        return network;
    }

    public bool HandleBackKey()
    {
        if (!IsCovering) return false;
        foreach (LocalAdNetwork network in _networks.Values)
        {
            LocalAdSlot advert = network.FullScreen;
            if (advert.IsShown && advert.Request.IsClosedByBack) advert.Close();
        }
        return true;
    }

    IAdNetwork IAdService.GetNetwork(string name) => GetNetwork(name);
}

/// <summary>A way in which the loading or showing of an advert can go wrong.</summary>
public enum AdTrouble
{
    None,

    /// <summary>It works, but only after many seconds.</summary>
    Slow,

    /// <summary>Nothing happens, and no event is raised.</summary>
    Silent,

    /// <summary>An event reports the failure.</summary>
    Failing,

    /// <summary>It works, but its event is raised twice.</summary>
    Twice,

    /// <summary>The call to load or show the advert throws an exception.</summary>
    Broken,

    /// <summary>It works, but first an event is raised that belongs to the end: a failure to load, or the closing.</summary>
    OutOfOrder,

    /// <summary>
    /// An advert disappears soon after it was shown, and no event reports it. For loading, this is the same as <see cref="Silent"/>.
    /// </summary>
    Gone,
}
