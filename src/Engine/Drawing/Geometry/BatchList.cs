using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Groups consecutive quads into batches, each with one blending and as many textures as the card takes.</summary>
internal sealed class BatchList
{
    private const int UNASSIGNED = -1;

    // The textures of all batches in a row. Their numbers on the card are asked for last: pictures arrive meanwhile.
    private readonly List<Texture?> _textures = [];
    private Batch[] _batches = new Batch[16];
    private int _count;
    private int _quads;

    private Texture? _texture;
    private BlendMode _blend;
    private Shading _shading;
    private int _slot = UNASSIGNED;

    public void Use(Texture? texture, BlendMode blend, Shading shading)
    {
        if (ReferenceEquals(texture, _texture) && blend == _blend && shading == _shading) return;
        _texture = texture;
        _blend = blend;
        _shading = shading;
        _slot = UNASSIGNED;
    }

    /// <summary>Counts one more quad and gives the slot of its texture.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int CountQuad()
    {
        if (_slot == UNASSIGNED || _batches[_count - 1].QuadCount == Batch.MAX_QUADS) _slot = FindSlot();
        _batches[_count - 1].QuadCount++;
        _quads++;
        return _slot;
    }

    /// <summary>What is drawn only once must not make do with a blurred picture while its successor is being painted.</summary>
    public void PrioritizeSharperPictures()
    {
        foreach (Texture? texture in _textures)
        {
            if (texture?.LazyPicture?.Job is { } job) PictureLoader.Prioritize(job);
        }
    }

    public ReadOnlySpan<Batch> Resolve()
    {
        Span<Batch> batches = _batches.AsSpan(0, _count);
        int next = 0;
        foreach (ref Batch batch in batches)
        {
            for (int slot = 0; slot < batch.TextureCount; slot++) batch.Textures[slot] = Card.NumberOf(_textures[next++]);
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

    private int FindSlot()
    {
        if (_count > 0)
        {
            ref Batch last = ref _batches[_count - 1];
            if (last.Blend == _blend && last.Shading == _shading && last.QuadCount < Batch.MAX_QUADS)
            {
                int first = _textures.Count - last.TextureCount;
                for (int slot = 0; slot < last.TextureCount; slot++)
                {
                    if (ReferenceEquals(_textures[first + slot], _texture)) return slot;
                }

                if (last.TextureCount < Card.TextureSlots) return AddTextureTo(ref last);
            }
        }

        if (_count == _batches.Length) Array.Resize(ref _batches, _count * 2);
        _batches[_count] = new Batch { FirstQuad = _quads, Blend = _blend, Shading = _shading };
        return AddTextureTo(ref _batches[_count++]);
    }

    private int AddTextureTo(ref Batch batch)
    {
        _texture?.LazyPicture?.ReportShown();
        _textures.Add(_texture);
        return batch.TextureCount++;
    }
}
