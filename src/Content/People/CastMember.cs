namespace Content;

/// <summary>The hairstyles. Each has pictures of its name in Pictures/hair.</summary>
public enum HairStyle
{
    Afro, Bob, Bun, Crop, Curl, Curls, Fountain, Locks, Perm, Pigtails, Plaits, Ponytail, Puffs, Short, Spikes, Straight, Sweep,
    Waves, Wreath,
}

/// <summary>The beards. Each but None has pictures of its name in Pictures/faces.</summary>
public enum BeardStyle { None, Beard, Goatee, Moustache }

/// <summary>
/// The description of somebody in the game: who they are, how they look, and what they wear at first. <see cref="Person"/> turns it into a
/// toy. To dress somebody otherwise for a scene, copy the description with <c>with</c>.
/// </summary>
/// <param name="Name">
/// Also the name of the file in which the person is saved. It must never change, and no two people may have the same one.
/// </param>
public sealed record CastMember(string Name, BodyKind Kind, Color Skin, HairStyle Hair, Color HairColor, params Wearable[] Wears)
    : IHasAssets
{
    /// <summary>By this, the framework knows the person in all places and files.</summary>
    public Asset<CharacterTag> Tag { get; } = new($"People/Tags/{Name}", () => new CharacterTag { Name = Name });

    IEnumerable<Asset> IHasAssets.Assets => [Tag];

    /// <summary>The mood that the face shows at first.</summary>
    public CharacterEmotionType Mood { get; init; } = CharacterEmotionType.Smile;

    public BeardStyle Beard { get; init; }

    /// <summary>The picture of freckles or face paint.</summary>
    public Picture? Paint { get; init; }

    /// <summary>Whether the face paint has a nose of its own, in place of the usual one.</summary>
    internal bool PaintHasNose => Paint == Pictures.Faces.PaintCat || Paint == Pictures.Faces.PaintTiger;

    public Color? Lipstick { get; init; }

    public Color? EyeShadow { get; init; }
}
