namespace Engine;

/// <summary>
/// Gives names to engine objects, so that <see cref="Json"/> can write references to them, and find the objects again when it reads.
/// </summary>
public interface IObjectNames
{
    /// <summary>Returns the name of an object, or an empty text if the JSON can't refer to it.</summary>
    string NameOf(Object target);

    /// <summary>Returns the object with a name.</summary>
    /// <param name="declared">The type of the field that refers to the object.</param>
    /// <exception cref="FormatException">There is no object with that name, or the field can't refer to it.</exception>
    Object Find(string name, Type declared);
}
