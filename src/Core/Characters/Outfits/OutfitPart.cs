namespace Framework.Extensions;

/// <summary>What a garment shows on one part of the body, such as one arm.</summary>
/// <param name="Layers">The pictures of the garment for that part.</param>
/// <param name="Mirror">
/// Null, or the pictures for the other arm or leg. If they are given, this part takes its sprites, its place and its colours from them.
/// </param>
/// <param name="Clones">The copies of the layers on the wearer, in the same order. Null while nobody wears the garment.</param>
internal readonly record struct OutfitPart(OutfitSpriteLayer?[]? Layers, OutfitSpriteLayer?[]? Mirror, SpriteRenderer?[]? Clones)
{
    /// <summary>The first layer's renderer. The other layers lie below it in the object tree.</summary>
    public SpriteRenderer? Source => Layers?.FirstOrDefault()?.renderer.OrNone();

    private OutfitSpriteLayer?[] ModelLayers => Mirror ?? Layers ?? []; // where sprites, place and colours come from

    /// <summary>Copies the layers onto a part of the body.</summary>
    /// <param name="outfit">The garment, for messages.</param>
    /// <returns>The copies, or null if there is nothing to copy or no part to copy it to.</returns>
    public SpriteRenderer[]? CloneOnto(Transform? bodyPart, CharacterState state, Outfit outfit)
    {
        if (bodyPart == null || Source is not { } source) return null;
        Transform copy = Object.Clone(source.GameObject, bodyPart).Transform;
        copy.Name = copy.Name.Replace("(Clone)", "(Outfit Clone)");
        if (!state.IsLying() && ModelLayers.FirstOrDefault() is { } first)
        {
            copy.LocalPosition = first.offset.WithZ(0);
            copy.LocalAngle = state.IsSeated() ? first.sittingRotation : first.standingRotation;
        }
        copy.LocalScale = Vector3.One;

        SpriteRenderer[] copies = [.. copy.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        if (copies.Length != Layers!.Length) ReportMismatch(copies, bodyPart, outfit);
        return copies;
    }

    /// <summary>Gives the copies the pictures for a pose.</summary>
    /// <param name="isBent">Whether the wearer sits or, for an arm, holds something.</param>
    /// <param name="specialOnly">Whether only layers are changed that are marked as special.</param>
    public void Pose(bool isBent, bool specialOnly = false)
    {
        foreach ((SpriteRenderer? copy, OutfitSpriteLayer? layer) in (Clones ?? []).Zip(ModelLayers))
        {
            if (copy == null || layer is null) continue;
            if (specialOnly && layer.special == 0) continue;
            copy.Sprite = isBent ? layer.spriteOneAdult : layer.spriteZeroAdult;
        }
    }

    /// <summary>Shows or hides the copies.</summary>
    public void Show(bool isShown)
    {
        foreach (SpriteRenderer? copy in Clones ?? []) copy.OrNone()?.GameObject.IsActiveSelf = isShown;
    }

    /// <summary>Dyes the layers of one channel. The copies keep their colour.</summary>
    public void Tint(int channel, Color tint)
    {
        foreach ((int index, OutfitSpriteLayer? layer) in (Layers ?? []).Index())
        {
            if (layer is null) continue;
            OutfitSpriteLayer model = Mirror?.ElementAtOrDefault(index) ?? layer;
            if (model.channel == channel) layer.renderer.FlatLightSpriteRendererSetColor(layer.tintable ? tint : Color.White);
        }
    }

    public void DestroyClones()
    {
        if (Clones?.FirstOrDefault().OrNone()?.GameObject is not { } root) return;
        root.HideFlags = Object.NEVER_SAVE; // the copies exist until the end of the frame, and the room may be saved before that
        Object.Destroy(root);
    }

    private void ReportMismatch(SpriteRenderer[] copies, Transform bodyPart, Outfit outfit) => Debug.LogError(
        $"Cloning Outfit SpriteRenderers got an Unexpected Error on <b>{outfit.Name}</b>.\n" +
        $"Parent: <b>{bodyPart.Name}</b>, Lengths: <b>{copies.Length}</b>/<b>{Layers!.Length}</b> (See description below.)\n" +
        string.Join(", ", Layers.Select(layer => layer?.renderer.OrNone()?.Name ?? "<i>NULL</i>")) + "\n" +
        string.Join(", ", copies.Select(copy => copy.Name)), outfit);
}
