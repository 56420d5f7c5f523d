using Framework.Extensions;

namespace Framework.Custom;

/// <summary>What a shop sells carries its tag, and a flag that says whether it is paid.</summary>
internal static class ShopGoods
{
    public static bool IsFrom(this Draggable thing, KeyTag? shop) =>
        shop != null && thing.GetComponent<DataHolderKeyTag>()?.values?.Contains(shop) == true;

    /// <summary>None for what cannot be paid.</summary>
    public static bool? IsPaid(this Draggable thing) =>
        thing.GetComponent<DataHolderBool>() is { Count: > 0 } paid ? paid.values[0] : null;

    public static void Pay(this Draggable thing)
    {
        if (thing.IsPaid() == false) thing.GetRequiredComponent<DataHolderBool>().SetValue(true, 0, add: false);
    }
}
