namespace Framework.Extensions;

/// <summary>What a garment shows on one part of the body, such as one arm.</summary>
/// <param name="layers">The pictures of the garment for that part.</param>
/// <param name="clones">The copies of the layers on the wearer, in the same order. Null while nobody wears the garment.</param>
/// <param name="mirrored">
/// The pictures for the other arm or leg, if this part mirrors them. Then they decide about the sprites, the place and the dye of this one.
/// </param>
internal readonly struct OutfitPart(OutfitSpriteLayer?[]? layers, SpriteRenderer?[]? clones, OutfitSpriteLayer?[]? mirrored = null)
{
    private readonly OutfitSpriteLayer?[] _models = mirrored ?? layers ?? []; // where sprites, place and dye come from

    public OutfitSpriteLayer?[] Layers { get; } = layers ?? [];

    public SpriteRenderer?[] Clones { get; } = clones ?? [];

    /// <summary>The first layer's renderer. The other layers lie below it in the object tree. Null if the part has no pictures.</summary>
    public SpriteRenderer? Source => Layers.FirstOrDefault()?.renderer.OrNone();

    /// <summary>Copies the layers onto a part of the body.</summary>
    /// <param name="outfit">The garment, for messages.</param>
    /// <returns>The copies, or null if there is nothing to copy or no part to copy it to.</returns>
    public SpriteRenderer[]? CloneOnto(Transform? bodyPart, CharacterState state, Outfit outfit)
    {
        if (bodyPart == null || Source is not { } source) return null;
        Transform copy = Object.Clone(source.GameObject, bodyPart).Transform;
        copy.Name = copy.Name.Replace("(Clone)", "(Outfit Clone)");
        bool isBodySeen = !state.IsLying(); // of somebody in bed, only the head is
        if (isBodySeen && _models.FirstOrDefault() is { } first)
        {
            copy.LocalPosition = first.offset.WithZ(0);
            copy.LocalAngle = state.IsSeated() ? first.sittingRotation : first.standingRotation;
        }
        copy.LocalScale = Vector3.One;

        SpriteRenderer[] copies = [.. copy.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        if (copies.Length != Layers.Length) ReportMismatch(copies, bodyPart, outfit);
        return copies;
    }

    /// <summary>Gives the copies the pictures for a pose.</summary>
    /// <param name="isBent">Whether the wearer sits or, for an arm, holds something.</param>
    /// <param name="specialOnly">Whether only those layers are changed that are marked as special.</param>
    public void Pose(bool isBent, bool specialOnly = false)
    {
        foreach ((SpriteRenderer? copy, OutfitSpriteLayer? model) in Clones.Zip(_models))
        {
            if (copy == null || model is null) continue;
            bool isSpecial = model.special != 0;
            if (specialOnly && !isSpecial) continue;
            copy.Sprite = isBent ? model.spriteOneAdult : model.spriteZeroAdult;
        }
    }

    /// <summary>Shows or hides the copies.</summary>
    public void Show(bool isShown)
    {
        foreach (SpriteRenderer? copy in Clones) copy.OrNone()?.GameObject.IsActiveSelf = isShown;
    }

    /// <summary>Dyes the layers of one channel. Copies that exist keep their colour, and new ones have the new colour.</summary>
    public void Tint(int channel, Color tint)
    {
        foreach ((int index, OutfitSpriteLayer? layer) in Layers.Index())
        {
            if (layer is null) continue;
            OutfitSpriteLayer model = _models.ElementAtOrDefault(index) ?? layer;
            if (model.channel == channel) layer.renderer.FlatLightSpriteRendererSetColor(layer.tintable ? tint : Color.White);
        }
    }

    public void DestroyClones()
    {
        if (Clones.FirstOrDefault().OrNone()?.GameObject is not { } root) return;
        root.HideFlags = Object.NEVER_SAVE; // the copies exist until the end of the frame, and the room may be saved before that
        Object.Destroy(root);
    }

    private void ReportMismatch(SpriteRenderer[] copies, Transform bodyPart, Outfit outfit) => Debug.LogError(
        $"Cloning Outfit SpriteRenderers got an Unexpected Error on <b>{outfit.Name}</b>.\n" +
        $"Parent: <b>{bodyPart.Name}</b>, Lengths: <b>{copies.Length}</b>/<b>{Layers.Length}</b> (See description below.)\n" +
        string.Join(", ", Layers.Select(layer => layer?.renderer.OrNone()?.Name ?? "<i>NULL</i>")) + "\n" +
        string.Join(", ", copies.Select(copy => copy.Name)), outfit);
}
