namespace Engine;

/// <summary>The layers that things are drawn in. Whatever lies in a layer is drawn over all that lies in the layers before.</summary>
public static class SortingLayers
{
    public const int DEFAULT = 0;
    public const int INTERACTIVE = 756094341;
    public const int DRAGGABLE = 1283470519;
    public const int OVERLAY = 1907356223;

    // Ids and names are saved, so they never change.
    private static readonly (int Id, string Name)[] _backToFront =
    [
        (DEFAULT, "Default"),
        (INTERACTIVE, "S_INTERACTIVE"),
        (DRAGGABLE, "S_DRAGGABLE"),
        (OVERLAY, "S_OVERLAY"),
    ];

    /// <summary>Returns the id of a layer; that of the default layer for an unknown name.</summary>
    public static int IdOf(string? name)
    {
        foreach (var layer in _backToFront)
        {
            if (layer.Name == name) return layer.Id;
        }

        return DEFAULT;
    }

    /// <summary>Returns the name of a layer; that of the default layer for an unknown id.</summary>
    public static string NameOf(int id) => _backToFront[RankOf(id)].Name;

    /// <summary>Returns 0 for the rearmost layer and for an unknown id. A higher rank is further in front.</summary>
    public static int RankOf(int id)
    {
        for (int rank = 0; rank < _backToFront.Length; rank++)
        {
            if (_backToFront[rank].Id == id) return rank;
        }

        return 0;
    }
}
