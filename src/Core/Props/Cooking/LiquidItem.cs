namespace Framework.Extensions;

/// <summary>A vessel, and how much is in it.</summary>
public class LiquidItem : Behaviour
{
    private const float DROP = 0.001f; // so little that it does not count

    public float maxVolume = 1, amount;

    /// <summary>From 0 for empty to 1 for full.</summary>
    public float Percent => amount < DROP ? 0 : amount > maxVolume - DROP ? 1 : amount / maxVolume;
}
