namespace Content;

/// <summary>The dusky hall round the corner, with all that swims behind glass.</summary>
internal static class PoolAquarium
{
    public static void AddAquarium(this Stage room)
    {
    }
}
