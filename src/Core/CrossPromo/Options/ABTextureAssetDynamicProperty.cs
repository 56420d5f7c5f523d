namespace Framework.Core;

public class ABTextureAssetDynamicProperty : ABPropertyBase
{
    public Entry[] Values = [];

    /// <summary>The value that an install sees; none if there are no values.</summary>
    /// <param name="percent">The install's identifier, <see cref="CrossPromoUtils.ABIdentifier"/>.</param>
    /// <param name="index">The place of the picked value.</param>
    public Entry? GetEntry(double percent, out int index)
    {
        double place = Offset + percent;
        if (place > 1) place--;

        var sums = new int[Values.Length];
        var total = 0;
        for (var i = 0; i < sums.Length; i++) sums[i] = total = unchecked(total + Values[i].Weight);

        var target = (float)Math.Ceiling(place * total);
        index = Array.FindIndex(sums, sum => target <= sum);
        if (index < 0) index = sums.Length - 1;
        return Values.ElementAtOrDefault(index);
    }

    public class Entry
    {
        public int Weight;
        public string? Value; // a picture's key on the file host
    }
}
