namespace Content;

/// <summary>The order in which the parts of a person are drawn. Of two at one depth, the child is before its parent.</summary>
internal enum Depth
{
    Wings = -300,
    HairBack = -200,
    Stand = 0,
    Leg = 10, LegUnderwear, Sock, TrouserLeg, Shoe,
    Torso = 20, Underwear, TrouserTop = 24, Shirt = 26, OverShirt, Jacket,
    Sleeve = 42, JacketSleeve = 44, // among themselves: together they are at Sleeves
    Head = 100, Makeup = 104, Cheeks = 108, Nose = 110, Eyes = 114, Tears = 116, Brows = 118,
    Beard = 198, BeardShine, HairFront, HairShine, HairTies,
    Arm = 203, Sleeves, Glove, Neck, // long hair falls behind them
    MouthOuter, MouthInner, InMouth, Wig, Glasses, Hat = 220, Held = 230,

    /// <summary>Nothing shows here: the socket in front is asked first, so a garment is worn rather than held.</summary>
    Dressing = 250,
}
