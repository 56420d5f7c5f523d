using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Divides the quads of a <see cref="GeometrySink"/> into batches. The graphics card draws a batch in one call, so all its quads have
/// the same blending and shading, and no more textures than the card takes at a time.
/// </summary>
internal sealed class BatchList
{
    private const int UNASSIGNED = -1;

    // The textures of the first batch, then those of the second, and so on. Their numbers on the card are only looked up at the end
    // (Resolve), as pictures may still arrive until then.
    private readonly List<Texture?> _textures = [];
    private Batch[] _batches = new Batch[16];
    private int _count;
    private int _quads;

    // What the next quads are drawn with.
    private Texture? _texture;
    private BlendMode _blend;
    private Shading _shading;
    private int _slot = UNASSIGNED; // the texture's index in the last batch, once a quad has needed it

    /// <summary>Sets what the quads that follow are drawn with.</summary>
    public void Use(Texture? texture, BlendMode blend, Shading shading)
    {
        if (ReferenceEquals(texture, _texture) && blend == _blend && shading == _shading) return;
        _texture = texture;
        _blend = blend;
        _shading = shading;
        _slot = UNASSIGNED;
    }

    /// <summary>Adds one more quad to the last batch, or to a new one where needed.</summary>
    /// <returns>The index of the quad's texture among those of its batch, for <see cref="Vertex.Slot"/>.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int CountQuad()
    {
        if (_slot == UNASSIGNED || _batches[_count - 1].QuadCount == Batch.MAX_QUADS) _slot = AssignSlot();
        _batches[_count - 1].QuadCount++;
        _quads++;
        return _slot;
    }

    /// <summary>
    /// Makes the drawing wait also for pictures that are there, but are just being painted sharper. In a frame, the next one would
    /// show them; what is drawn only once would stay blurred.
    /// </summary>
    public void PrioritizeSharperPictures()
    {
        foreach (Texture? texture in _textures)
        {
            if (texture?.LazyPicture?.Job is { } job) PictureLoader.Prioritize(job);
        }
    }

    /// <summary>Returns the batches, ready for the card. Valid until the next quad.</summary>
    public ReadOnlySpan<Batch> Resolve()
    {
        Span<Batch> batches = _batches.AsSpan(0, _count);
        int next = 0; // counts the textures of all batches, which lie one after another in _textures
        foreach (ref Batch batch in batches)
        {
            for (int slot = 0; slot < batch.TextureCount; slot++) batch.Textures[slot] = GraphicsCard.NumberOf(_textures[next++]);
        }

        return batches;
    }

    public void Clear()
    {
        _textures.Clear();
        _count = 0;
        _quads = 0;
        _texture = null;
        _slot = UNASSIGNED;
    }

    /// <summary>
    /// Returns the index of the texture in the last batch, to which it is added if need be. If that batch can't take the quad or the
    /// texture, this begins another one.
    /// </summary>
    private int AssignSlot()
    {
        if (_count > 0)
        {
            ref Batch last = ref _batches[_count - 1];
            bool canTakeQuad = last.Blend == _blend && last.Shading == _shading && last.QuadCount < Batch.MAX_QUADS;
            if (canTakeQuad)
            {
                int slot = FindTextureIn(last);
                if (slot != UNASSIGNED) return slot;
                if (last.TextureCount < GraphicsCard.TextureSlots) return AddTextureTo(ref last);
            }
        }

        if (_count == _batches.Length) Array.Resize(ref _batches, _count * 2);
        _batches[_count] = new Batch { FirstQuad = _quads, Blend = _blend, Shading = _shading };
        _count++;
        return AddTextureTo(ref _batches[_count - 1]);
    }

    private int FindTextureIn(in Batch last)
    {
        int first = _textures.Count - last.TextureCount;
        for (int slot = 0; slot < last.TextureCount; slot++)
        {
            if (ReferenceEquals(_textures[first + slot], _texture)) return slot;
        }

        return UNASSIGNED;
    }

    /// <summary>Adds the texture to the last batch. Its picture is reported as shown, and so painted if need be.</summary>
    /// <returns>The index of the texture in the batch.</returns>
    private int AddTextureTo(ref Batch last)
    {
        _texture?.LazyPicture?.ReportShown();
        _textures.Add(_texture);
        return last.TextureCount++;
    }
}
