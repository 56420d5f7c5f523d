namespace Framework.Core;

/// <summary>The skins that the child owns for one thing, and which of them it wears.</summary>
public class SkinStateInfo(string key, string[] skinTags, int selectedIndex)
{
    public string key = key;
    public string[] skinTags = skinTags;
    public int _selectedIndex = selectedIndex;

    public SkinStateInfo() : this("", [], 0) { }

    public int selectedIndex { get => _selectedIndex; set => _selectedIndex = value; }

    public bool HasTag(string tag) => skinTags.Contains(tag);
}
