namespace Framework.Core;

/// <summary>A picture of a promoted game, in several versions. Each installation of this game shows one of them.</summary>
public class ABTextureAssetDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    /// <summary>Picks the version that an installation shows.</summary>
    /// <param name="percent">
    /// Not a percentage, but the number from 0 to 1 that the installation keeps for good: <see cref="CrossPromoUtils.ABIdentifier"/>.
    /// </param>
    /// <param name="index">The place of the version in <see cref="Values"/>, or -1 if there are none.</param>
    /// <returns>Null if there are no versions.</returns>
    public Entry? GetEntry(double percent, out int index)
    {
        index = -1;
        if (Values.Length == 0) return null;

        double share = Offset + percent;
        if (share > 1) share--; // beyond 1, the shares begin again at 0

        // The weights are laid end to end, each as a stretch of that length. The version in whose stretch the position falls is taken.
        int totalWeight = 0;
        foreach (Entry version in Values) totalWeight += version.Weight;
        double position = share * totalWeight;

        int endOfStretch = 0;
        for (index = 0; index < Values.Length - 1; index++)
        {
            endOfStretch += Values[index].Weight;
            if (position <= endOfStretch) return Values[index];
        }
        return Values[index]; // the last version, also if the host's numbers make no sense
    }

    /// <summary>One version of the picture.</summary>
    public class Entry
    {
        public int Weight; // how often the version is shown, compared with the others
        public string? Value; // the picture's key on the web host
    }
}
