namespace Framework.Core;

/// <summary>What a parcel is told about its contents as it is thrown off its truck.</summary>
/// <param name="gameBundleId">The id of the game of the family that gives or sells what is inside.</param>
[NotSaved]
public record TruckBoxInfo(string gameBundleId);

/// <summary>What a parcel of skins is told. Skins are new looks for furniture.</summary>
/// <param name="unboxTruckSkinID">The id of the game of the family that gives the skins, or in which they were bought.</param>
/// <param name="unboxTruckSkinRoom">The name of the room with the furniture. The child is taken there to unpack the parcel.</param>
/// <param name="unboxTruckSkinIcon">A picture of the parcel. It is null until the parcel opens.</param>
/// <param name="unboxTruckSkinIcons">A picture of each skin.</param>
/// <param name="unboxTruckSkinLoadType">Whether the skins are a gift or were bought.</param>
[NotSaved]
public record SkinTruckBoxInfo(
    string unboxTruckSkinID, string unboxTruckSkinRoom, Sprite? unboxTruckSkinIcon, Sprite?[] unboxTruckSkinIcons,
    StreetTruckLoad.LoadType unboxTruckSkinLoadType) : TruckBoxInfo(unboxTruckSkinID)
{
    public bool IsGift => unboxTruckSkinLoadType == StreetTruckLoad.LoadType.Gifts;
}

/// <summary>What a parcel of toys is told. It has got the toys themselves before, when it was loaded.</summary>
[NotSaved]
public record DraggablesTruckBoxInfo(string gameBundleId, StreetTruckLoad.LoadType unboxTruckLoadType)
    : TruckBoxInfo(gameBundleId);
