namespace Framework.Core;

/// <summary>
/// A place that can hold a thing: a surface, a socket, the top of a pile, or a supply that has its next thing ready. A thing remembers the
/// holder from which a finger has lifted it, and may go back there.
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
    /// <param name="setting">How the thing moves into the holder. By default, it is there at once.</param>
    void HoldMe(GameObject item, ReceivingSetting? setting);
}
