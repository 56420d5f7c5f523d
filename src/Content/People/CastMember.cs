namespace Content;

public enum HairStyle
{
    Afro, Bob, Bun, Crop, Curl, Curls, Fountain, Locks, Perm, Pigtails, Plaits, Ponytail, Puffs, Short, Spikes, Straight, Sweep,
    Waves, Wreath,
}

public enum BeardStyle { None, Beard, Goatee, Moustache }

/// <summary>Who somebody is and what they wear at first; <c>with</c> dresses them otherwise for a scene.</summary>
/// <param name="Name">Names their file: it never changes, and there is one of each in the world.</param>
public sealed record CastMember(string Name, BodyKind Kind, Color Skin, HairStyle Hair, Color HairColor, params Wearable[] Wears)
    : IBringsAsset
{
    public Asset<CharacterTag> Tag { get; } = new($"People/Tags/{Name}", () => new CharacterTag { Name = Name });

    IEnumerable<Asset> IBringsAsset.Assets => [Tag];

    public CharacterEmotionType Mood { get; init; } = CharacterEmotionType.Smile;

    public BeardStyle Beard { get; init; }

    /// <summary>Freckles or face paint.</summary>
    public Picture? Paint { get; init; }

    public Color? Lipstick { get; init; }

    public Color? EyeShadow { get; init; }
}
