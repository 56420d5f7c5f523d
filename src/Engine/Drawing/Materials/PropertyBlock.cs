namespace Engine;

/// <summary>Values that one renderer uses in place of its material's, which stays untouched.</summary>
public sealed class PropertyBlock
{
    private readonly List<(string Name, Color Value)> _colors = [];

    public Texture? MainTexture { get; set; }

    public bool IsEmpty => _colors.Count == 0 && MainTexture is null;

    /// <summary>Null when the block says nothing about it.</summary>
    public Color? GetColor(string? name) => IndexOf(name) is >= 0 and var index ? _colors[index].Value : null;

    public void SetColor(string name, Color color)
    {
        if (IndexOf(name) is >= 0 and var index) _colors[index] = (name, color);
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
