namespace Engine;

/// <summary>The layers that things are drawn in, back to front. Their ids and names are saved.</summary>
public static class SortingLayers
{
    public const int DEFAULT = 0;
    public const int INTERACTIVE = 756094341;
    public const int DRAGGABLE = 1283470519;
    public const int OVERLAY = 1907356223;

    private static readonly int[] _ids = [DEFAULT, INTERACTIVE, DRAGGABLE, OVERLAY];
    private static readonly string[] _names = ["Default", "S_INTERACTIVE", "S_DRAGGABLE", "S_OVERLAY"];

    /// <summary>An unknown name gives the default layer.</summary>
    public static int IdOf(string? name) => _ids[Math.Max(0, Array.IndexOf(_names, name))];

    public static string NameOf(int id) => _names[RankOf(id)];

    /// <summary>0 for the rearmost layer and for an unknown id; higher is further in front.</summary>
    public static int RankOf(int id) => Math.Max(0, Array.IndexOf(_ids, id));
}
