namespace Framework.Core;

// This part changes and searches the list of the renderers that are lit. Their original colours are in a second list, at the same indexes,
// because the save format has them there. So each change here is made to both lists.
public abstract partial class FlatLightColor<T>
{
    private const string NOTHING_TO_REMOVE = "The indexes array was null or empty when tried to remove Targets on ";

    /// <summary>
    /// Finds the renderers on this object and below it, and lists them anew. Those that have another component of this kind nearer to them
    /// are left to that.
    /// </summary>
    /// <param name="getColorsToo">
    /// Whether the colours that they show now become their original ones. If not, the caller has to set the original colours.
    /// </param>
    public virtual void GetRenderers(bool getColorsToo)
    {
        renderers = recursive
            ? [.. GetComponentsBelow<T>(includeInactive: true).Where(IsNearestReceiverOf)]
            : [.. GetComponents<T>().Take(1)];
        Array.Resize(ref originals, renderers.Length);
        if (getColorsToo) GetColors();
    }

    /// <summary>Takes the colours that the renderers show now as their original ones.</summary>
    public virtual void GetColors()
    {
        if (renderers.Length != originals.Length) Report($"Renderer/OriginalColor length mismatch on <b>{Name}</b>!"); // of a damaged save
        originals = Array.ConvertAll(renderers, GetRendererColor);
    }

    public override void CleanTargets()
    {
        // In a damaged save, the lists may be missing or have different lengths.
        renderers = renderers ?? [];
        originals = originals ?? [];
        if (renderers.Length != originals.Length) GetColors();

        for (int i = renderers.Length - 1; i >= 0; i--)
        {
            if (renderers[i] == null) RemoveAt(i);
        }
    }

    public bool IsControllingRenderer(Component? renderer) => RendererIndexInMyList(renderer) >= 0;

    public override int RendererIndexInMyList(Component? component) =>
        component is T renderer && renderers is not null ? Array.IndexOf(renderers, renderer) : -1;

    public override T? GetRendererInMyList(int index) => HasRenderer(index) ? renderers[index] : null;

    public override bool IsItMyRenderersTransform(Transform t)
    {
        foreach (T renderer in renderers ?? [])
        {
            if (renderer != null && renderer.Transform == t) return true;
        }
        return false;
    }

    /// <summary>Lights one more renderer.</summary>
    /// <returns>Its index in the list, or -1 if it wasn't added.</returns>
    public int AddTarget(T renderer, Color originalColor) => AddTargets([renderer], [originalColor])?[0] ?? -1;

    /// <summary>Lights more renderers.</summary>
    /// <param name="originalColors">One for each of them.</param>
    /// <returns>Their indexes in the list, or null if they weren't added.</returns>
    public int[]? AddTargets(T[]? targetRenderers, Color[]? originalColors, bool supressErrors = false)
    {
        if (targetRenderers is not { Length: > 0 } || originalColors is not { Length: > 0 })
        {
            Report($"SpriteRenderer array and/or Color array was null or empty when tried to add Targets on {Name}",
                supressErrors);
            return null;
        }
        if (targetRenderers.Length != originalColors.Length)
        {
            Report($"SpriteRenderer array and Color array had different lengths when tried to add Targets on {Name}",
                supressErrors);
            return null;
        }
        int[] indexes = [.. Enumerable.Range(renderers.Length, targetRenderers.Length)];
        renderers = renderers.AddRange(targetRenderers);
        originals = originals.AddRange(originalColors);
        return indexes;
    }

    /// <summary>Stops lighting some renderers, which keep the colours that they show now.</summary>
    public void RemoveTargets(int[]? indexes, bool supressErrors = false)
    {
        if (indexes is not { Length: > 0 })
        {
            Report(NOTHING_TO_REMOVE + Name, supressErrors);
            return;
        }
        foreach (int index in indexes.OrderDescending()) // from the end, because the indexes after a removed one change
        {
            if (HasRenderer(index)) RemoveAt(index);
            else Report($"Trying to remove a target with a non-existant index of {index} on {Name}", supressErrors);
        }
    }

    /// <inheritdoc cref="RemoveTargets(int[], bool)"/>
    public void RemoveTargets(T?[]? targetRenderers, bool supressErrors = false)
    {
        if (targetRenderers is not { Length: > 0 })
        {
            Report(NOTHING_TO_REMOVE + Name, supressErrors);
            return;
        }
        foreach (T? renderer in targetRenderers)
        {
            if (renderer == null)
            {
                Report($"Trying to remove a target that is null on {Name}", supressErrors);
                continue;
            }
            int index = RendererIndexInMyList(renderer);
            if (index >= 0) RemoveAt(index);
            else Report($"Trying to remove a target that is not in the list of targets on {Name}", supressErrors);
        }
    }

    /// <summary>Stops lighting some sprites and everything below them.</summary>
    public void CleanRenderersAndChildren(SpriteRenderer?[] sprites)
    {
        foreach (SpriteRenderer? sprite in sprites)
        {
            if (sprite != null) RemoveTargets([.. sprite.GetComponentsBelow<T>(includeInactive: true)], supressErrors: true);
        }
    }

    private bool IsNearestReceiverOf(T renderer) => renderer.GetComponentAbove<FlatLightColor<T>>(includeInactive: true) == this;

    private bool HasRenderer(int index) => index >= 0 && index < renderers.Length;

    private void RemoveAt(int index)
    {
        renderers = renderers.RemoveAt(index);
        originals = originals.RemoveAt(index);
    }

    private void Report(string error, bool isSuppressed = false)
    {
        if (!isSuppressed) Debug.LogError(error, GameObject);
    }
}
