namespace Framework.Core;

/// <summary>What a box is told as it is thrown off its truck.</summary>
[NotSaved]
public record TruckBoxInfo(string gameBundleId);

/// <summary>For a box of skins, other looks for toys: where it is unpacked, and what is shown as it is.</summary>
/// <param name="unboxTruckSkinID">The id of the app that gave the skins, or in which they were bought.</param>
/// <param name="unboxTruckSkinRoom">The room whose toys can wear them; the child is taken there.</param>
/// <param name="unboxTruckSkinIcon">The picture of the box itself, known once it opens.</param>
/// <param name="unboxTruckSkinIcons">The pictures of the skins in it.</param>
/// <param name="unboxTruckSkinLoadType">Whether they were given or bought.</param>
[NotSaved]
public record SkinTruckBoxInfo(
    string unboxTruckSkinID, string unboxTruckSkinRoom, Sprite? unboxTruckSkinIcon, Sprite?[] unboxTruckSkinIcons,
    StreetTruckLoad.LoadType unboxTruckSkinLoadType) : TruckBoxInfo(unboxTruckSkinID)
{
    public bool IsGift => unboxTruckSkinLoadType == StreetTruckLoad.LoadType.Gifts;
}

/// <summary>For a box of bought things, which knows by itself what it holds.</summary>
[NotSaved]
public record DraggablesTruckBoxInfo(string gameBundleId, StreetTruckLoad.LoadType unboxTruckLoadType)
    : TruckBoxInfo(gameBundleId);
