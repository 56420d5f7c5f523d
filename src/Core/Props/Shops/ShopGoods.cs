using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Tells goods of a shop from other things. Goods have the shop's tag, and a flag that says whether they are paid for.</summary>
internal static class ShopGoods
{
    public static bool IsFrom(this Draggable thing, KeyTag? shop) =>
        shop != null && thing.GetComponent<DataHolderKeyTag>()?.values?.Contains(shop) == true;

    /// <summary>Returns whether a thing is paid for, or null if it has no such flag.</summary>
    public static bool? IsPaid(this Draggable thing) =>
        thing.GetComponent<DataHolderBool>() is { Count: > 0 } paid ? paid.values[0] : null;

    public static void Pay(this Draggable thing)
    {
        if (thing.IsPaid() == false) thing.GetRequiredComponent<DataHolderBool>().SetValue(true, 0, add: false);
    }
}
