namespace Content;

/// <summary>
/// Pictures that no place uses any more. Worlds that were saved before still show them. When <c>BUILD_VERSION</c> is raised, all families
/// get a new world, and these pictures can be deleted.
/// </summary>
internal static class FormerPictures
{
    public static Picture[] All =>
    [
        Icons.IceHockey,
        Pictures.Bedroom.BabyBottle,
        Pictures.Campsite.StumpBlue, Pictures.Campsite.StumpRed,
        Pictures.Campsite.TentCoralBack, Pictures.Campsite.TentVioletBack,
        Pictures.CastleKitchen.DressForm, Pictures.CastleKitchen.MouseHead, Pictures.CastleKitchen.MouseHeadHappy,
        Pictures.GhostRoom.CoffinLid, Pictures.GhostRoom.Spider, Pictures.GhostRoom.SpiderShy, Pictures.GhostRoom.SpiderWave,
        Pictures.ShipDeck.BellHatchClosed,
    ];
}
