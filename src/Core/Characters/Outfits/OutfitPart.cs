namespace Framework.Extensions;

/// <summary>What a garment has for one part of the body: its layers, and their copies on the wearer.</summary>
/// <param name="Mirror">The layers of the other side, where those give the pictures, the place and the tint channel.</param>
internal readonly record struct OutfitPart(OutfitSpriteLayer?[]? Layers, OutfitSpriteLayer?[]? Mirror, SpriteRenderer?[]? Clones)
{
    private OutfitSpriteLayer?[] Model => Mirror ?? Layers ?? [];

    /// <summary>The first layer's renderer, below which the others lie.</summary>
    public SpriteRenderer? Source => Layers?.FirstOrDefault()?.renderer.OrNone();

    /// <summary>Copies the layers onto the body; none if there is nothing to copy or no place for it.</summary>
    public SpriteRenderer[]? CloneOnto(Transform? bodyPart, CharacterState state, Outfit outfit)
    {
        if (bodyPart == null || Source is not { } source) return null;
        Transform clone = Object.Clone(source.GameObject, bodyPart).Transform;
        clone.Name = clone.Name.Replace("(Clone)", "(Outfit Clone)");
        if (!state.IsLying() && Model.FirstOrDefault() is { } first)
        {
            clone.LocalPosition = first.offset.WithZ(0);
            clone.LocalAngle = state.IsSeated() ? first.sittingRotation : first.standingRotation;
        }
        clone.LocalScale = Vector3.One;

        SpriteRenderer[] group = [.. clone.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        if (group.Length != Layers!.Length) ReportMismatch(group, bodyPart, outfit);
        return group;
    }

    /// <param name="isBent">Sitting, or holding.</param>
    public void Pose(bool isBent, bool specialOnly = false)
    {
        foreach ((SpriteRenderer? clone, OutfitSpriteLayer? layer) in (Clones ?? []).Zip(Model))
        {
            if (clone != null && layer is not null && (!specialOnly || layer.special != 0))
                clone.Sprite = isBent ? layer.spriteOneAdult : layer.spriteZeroAdult;
        }
    }

    public void Show(bool isShown)
    {
        foreach (SpriteRenderer? clone in Clones ?? []) clone.OrNone()?.GameObject.IsActiveSelf = isShown;
    }

    /// <summary>Paints the layers, not the copies.</summary>
    public void Tint(int channel, Color tint)
    {
        foreach ((int index, OutfitSpriteLayer? layer) in (Layers ?? []).Index())
        {
            if (layer is not null && (Mirror?.ElementAtOrDefault(index) ?? layer).channel == channel)
                layer.renderer.FlatLightSpriteRendererSetColor(layer.tintable ? tint : Color.White);
        }
    }

    public void DestroyClones()
    {
        if (Clones?.FirstOrDefault().OrNone()?.GameObject is not { } root) return;
        root.HideFlags = Object.NEVER_SAVE; // a save may come before the end of the frame
        Object.Destroy(root);
    }

    private void ReportMismatch(SpriteRenderer[] group, Transform bodyPart, Outfit outfit) => Debug.LogError(
        $"Cloning Outfit SpriteRenderers got an Unexpected Error on <b>{outfit.Name}</b>.\n" +
        $"Parent: <b>{bodyPart.Name}</b>, Lengths: <b>{group.Length}</b>/<b>{Layers!.Length}</b> (See description below.)\n" +
        string.Join(", ", Layers.Select(layer => layer?.renderer.OrNone()?.Name ?? "<i>NULL</i>")) + "\n" +
        string.Join(", ", group.Select(clone => clone.Name)), outfit);
}
