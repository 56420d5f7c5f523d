namespace Framework.Core;

/// <summary>A place where a thing can belong: a surface or a socket.</summary>
public interface IHoldGameObject
{
    /// <summary>Whether it could take the thing now.</summary>
    bool CanHold(GameObject item);

    bool IsHoldingMe(GameObject item);

    void HoldMe(GameObject item);

    void HoldMe(GameObject item, ReceivingSetting? setting);
}
