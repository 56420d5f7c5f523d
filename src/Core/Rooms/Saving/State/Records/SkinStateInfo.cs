namespace Framework.Core;

/// <summary>The skins that one piece of furniture has received, and which of them it shows.</summary>
public class SkinStateInfo(string key, string[] skinTags, int selectedIndex)
{
    public string key = key; // the name of the furniture's object
    public string[] skinTags = skinTags; // the names of the skins
    public int _selectedIndex = selectedIndex; // the saved field; code uses the property selectedIndex

    // For reading a file, whose values replace these.
    public SkinStateInfo() : this("", [], 0) { }

    /// <summary>The index in <see cref="skinTags"/> of the skin that the furniture shows.</summary>
    public int selectedIndex { get => _selectedIndex; set => _selectedIndex = value; }

    public bool HasTag(string tag) => skinTags.Contains(tag);
}
