namespace Framework.Core;

/// <summary>The contents of a parcel. The truck hands this to the parcel when it throws the parcel into the street.</summary>
/// <param name="gameBundleId">The id of the game of the family that gives or sells what is inside.</param>
[NotSaved]
public record TruckBoxInfo(string gameBundleId);

/// <summary>The contents of a parcel of skins, which are new looks for furniture.</summary>
/// <param name="unboxTruckSkinID">The same id as <see cref="TruckBoxInfo.gameBundleId"/>.</param>
/// <param name="unboxTruckSkinRoom">The name of the room with the furniture. The child is taken there to unpack the parcel.</param>
/// <param name="unboxTruckSkinIcon">A picture of the parcel. Trucks leave it null, and the parcel adds it when it opens.</param>
/// <param name="unboxTruckSkinIcons">A picture of each skin.</param>
/// <param name="unboxTruckSkinLoadType">Whether the skins are a gift or were bought.</param>
[NotSaved]
public record SkinTruckBoxInfo(
    string unboxTruckSkinID, string unboxTruckSkinRoom, Sprite? unboxTruckSkinIcon, Sprite?[] unboxTruckSkinIcons,
    StreetTruckLoad.LoadType unboxTruckSkinLoadType) : TruckBoxInfo(unboxTruckSkinID)
{
    public bool IsGift => unboxTruckSkinLoadType == StreetTruckLoad.LoadType.Gifts;
}

/// <summary>Tells where the toys in a parcel come from. The toys themselves were put into the parcel before.</summary>
/// <param name="unboxTruckLoadType">How the child came by the toys.</param>
[NotSaved]
public record DraggablesTruckBoxInfo(string gameBundleId, StreetTruckLoad.LoadType unboxTruckLoadType)
    : TruckBoxInfo(gameBundleId);
