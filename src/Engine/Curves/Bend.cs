namespace Engine;

/// <summary>A way that leaves in one direction and arrives in another, so that several join without a corner.</summary>
public static class Bend
{
    /// <summary>How far from its start one is after a share of the way. Both directions are as long as the way is to bend.</summary>
    public static Vector3 At(float share, Vector3 way, Vector3 leaving, Vector3 arriving)
    {
        float left = 1 - share;
        return share * left * left * leaving + share * share * (3 - 2 * share) * way - share * share * left * arriving;
    }
}
