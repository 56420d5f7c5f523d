namespace Content;

/// <summary>The kinds of socket: the standard ones (<c>SocketTagValues.SHELF</c>), sets of them, and the game's own.</summary>
public static class Tags
{
    public static readonly IReadOnlyList<Asset> Standard = SocketTagValues.DefineAssets();

    public static readonly Asset<SocketTag> Hook = SocketTagValues.DefineTag("HOOK");

    /// <summary>Beside that of a hook: what has been washed may hang there. See <see cref="Toy.Washable"/>.</summary>
    public static readonly Asset<SocketTag> Washing = SocketTagValues.DefineTag(WashingMachine.WASHING);

    /// <summary>Beside those of a bed: its sleeper is not turned.</summary>
    public static readonly Asset<SocketTag> BedSeenFromItsFoot = SocketTagValues.DefineTag("BED_SEEN_FROM_ITS_FOOT");

    /// <summary>Beside those of a seat: it is given by the point of the chin, so that a face of any height is there.</summary>
    public static readonly Asset<SocketTag> FaceHole = SocketTagValues.DefineTag("FACE_HOLE");

    /// <summary>The mouth of a vessel, over which others pour.</summary>
    public static readonly Asset<SocketTag> Vessel = SocketTagValues.DefineTag("VESSEL");

    /// <summary>Those of a seat.</summary>
    public static SocketTag?[] Sitting =>
    [
        SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY,
        SocketTagValues.AREA_PET_SITTING,
    ];

    /// <summary>Those of a bed.</summary>
    public static SocketTag?[] Lying =>
    [
        SocketTagValues.AREA_CHARACTER_SLEEPING, SocketTagValues.AREA_CHARACTER_SLEEPING_BABY,
        SocketTagValues.AREA_PET_SLEEPING,
    ];

    /// <summary>Those of an animal's mouth. What it takes in comes first, then what it only feels.</summary>
    public static SocketTag?[] Mouth => [SocketTagValues.CONSUME_FOOD, SocketTagValues.CHARACTER_MOUTH];

    /// <summary>For a static readonly field: a kind of item, such as plates that pile. See <see cref="Toy.OfKind"/>.</summary>
    public static Asset<KeyTag> DefineKind(string name) => new($"KeyTags/{name}", () => new KeyTag { Name = name });
}
