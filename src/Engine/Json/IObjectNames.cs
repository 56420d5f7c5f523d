namespace Engine;

/// <summary>Gives engine objects names in a text, so that <see cref="Json"/> can keep references to them.</summary>
public interface IObjectNames
{
    /// <summary>Empty for an object that the text cannot refer to.</summary>
    string NameOf(Object target);

    /// <param name="declared">The type of the field that refers to it.</param>
    /// <exception cref="FormatException">There is nothing of that name which such a field may refer to.</exception>
    Object Find(string name, Type declared);
}
