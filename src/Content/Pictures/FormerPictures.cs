namespace Content;

/// <summary>
/// What no place shows any more but in worlds that were begun before it changed. Delete them once the build version is raised.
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
