namespace Engine;

/// <summary>
/// Values that a single renderer uses in place of those of its material, so that other renderers with the same material don't change.
/// </summary>
public sealed class PropertyBlock
{
    private readonly List<(string Name, Color Value)> _colors = [];

    public Texture? MainTexture { get; set; }

    public bool IsEmpty => _colors.Count == 0 && MainTexture is null;

    /// <summary>Returns the value of a colour property; null if the block has none, and the material's applies.</summary>
    public Color? GetColor(string? name)
    {
        int index = IndexOf(name);
        return index >= 0 ? _colors[index].Value : null;
    }

    public void SetColor(string name, Color color)
    {
        int index = IndexOf(name);
        if (index >= 0) _colors[index] = (name, color);
        else _colors.Add((name, color));
    }

    public void Clear()
    {
        _colors.Clear();
        MainTexture = null;
    }

    internal void CopyFrom(PropertyBlock? other)
    {
        Clear();
        if (other is null) return;
        _colors.AddRange(other._colors);
        MainTexture = other.MainTexture;
    }

    private int IndexOf(string? name)
    {
        for (int i = 0; i < _colors.Count; i++)
        {
            if (_colors[i].Name == name) return i;
        }

        return -1;
    }
}
