namespace Framework.Core;

/// <summary>
/// A place where a thing can belong, and lies again if it is put back there: a surface, a socket, the top of a pile, or where a
/// supply has its next one ready.
/// </summary>
public interface IHoldGameObject
{
    /// <summary>Whether it could take the thing now.</summary>
    bool CanHold(GameObject item);

    bool IsHoldingMe(GameObject item);

    void HoldMe(GameObject item);

    void HoldMe(GameObject item, ReceivingSetting? setting);
}
