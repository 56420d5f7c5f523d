namespace Content;

/// <summary>
/// The sorting orders of the parts of a person, back to front. Of two parts at the same depth, a child is drawn in front of its parent. The
/// values between two groups are free for new parts.
/// </summary>
internal enum Depth
{
    // Behind the body.
    Wings = -300,
    HairBack = CharacterHair.SORTING_BACK,
    Stand = 0, // of a mannequin

    // Legs, and what they wear.
    Leg = 10,
    LegUnderwear,
    Sock,
    TrouserLeg,
    Shoe,

    // The torso, and what it wears.
    Torso = 20,
    Underwear,
    TrouserTop = 24,
    Shirt = 26,
    OverShirt,
    Jacket,

    // These two only sort the sleeves of one arm among themselves. Against all other parts, they count as Sleeves.
    Sleeve = 42,
    JacketSleeve = 44,

    // The head and the face.
    Head = 100,
    Makeup = 104,
    Cheeks = 108,
    Nose = 110,
    Eyes = 114,
    Tears = 116,
    Brows = 118,

    // Beard and hair. CharacterHair sets the same values when the game starts.
    Beard = 198,
    BeardShine,
    HairFront = CharacterHair.SORTING_FRONT,
    HairShine = CharacterHair.SORTING_SHINE,
    HairTies,

    // Arms and necklaces are in front of the head, so that long hair falls behind them.
    Arm,
    Sleeves,
    Glove,
    Neck,

    // What is put on or into the head, and into the hands.
    MouthOuter,
    MouthInner,
    InMouth,
    Wig,
    Glasses,
    Hat = 220,
    Held = 230,

    /// <summary>
    /// The socket that takes clothes. It draws nothing itself. It is in front of the hands because the foremost socket under a finger gets
    /// the thing: clothes are put on rather than held.
    /// </summary>
    Dressing = 250,
}
