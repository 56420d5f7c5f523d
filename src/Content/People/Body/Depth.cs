namespace Content;

/// <summary>
/// The sorting orders of the parts of a person, back to front. If a part has the same order as its parent, the part is in front. Numbers
/// that are missing here are free for new parts.
/// </summary>
internal enum Depth
{
    // Behind the body.
    Wings = -300,
    HairBack = CharacterHair.SORTING_BACK,
    Stand = 0, // of a mannequin

    // Legs, and what they wear.
    Leg = 10,
    LegUnderwear = 11,
    Sock = 12,
    TrouserLeg = 13,
    Shoe = 14,

    // The torso, and what it wears.
    Torso = 20,
    Underwear = 21,
    TrouserTop = 24,
    Shirt = 26,
    OverShirt = 27,
    Jacket = 28,

    // These two only sort the sleeves of one arm among themselves. Against all other parts, they count as AllSleeves.
    ShirtSleeve = 42,
    JacketSleeve = 44,

    // The head and the face.
    Head = 100,
    Makeup = 104,
    Cheeks = 108,
    Nose = 110,
    Eyes = 114,
    Tears = 116,
    Brows = 118,

    // Beard and hair. When a person appears, CharacterHair sorts its layers by itself, so these must be the same numbers as there.
    Beard = 198,
    BeardShine = 199,
    HairFront = CharacterHair.SORTING_FRONT,
    HairShine = CharacterHair.SORTING_SHINE,
    HairTies = 202,

    // Arms and necklaces are in front of the head, so that long hair falls behind them.
    Arm = 203,
    AllSleeves = 204,
    Glove = 205,
    Neck = 206,

    // What is put on or into the head, and into the hands.
    MouthOuter = 207, // the lips
    MouthInner = 208, // what is seen between the lips
    InMouth = 209, // a baby's dummy
    Wig = 210,
    Glasses = 211,
    Hat = 220,
    Held = 230,

    /// <summary>
    /// The socket that takes clothes. It draws nothing itself. It is in front of the hands because the foremost socket under a finger gets
    /// the thing: clothes are put on rather than held.
    /// </summary>
    Dressing = 250,
}
