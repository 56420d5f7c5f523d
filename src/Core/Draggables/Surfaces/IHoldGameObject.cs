namespace Framework.Core;

/// <summary>
/// A place that can hold a thing, and gets it back if a finger lets it go there again: a surface, a socket, the top of a pile, or a supply
/// that has its next thing ready.
/// </summary>
public interface IHoldGameObject
{
    /// <summary>Whether the holder could take the thing now.</summary>
    bool CanHold(GameObject item);

    /// <summary>Whether the holder has the thing now.</summary>
    bool IsHoldingMe(GameObject item);

    /// <summary>Puts the thing into the holder.</summary>
    void HoldMe(GameObject item);

    /// <inheritdoc cref="HoldMe(GameObject)"/>
    void HoldMe(GameObject item, ReceivingSetting? setting);
}
