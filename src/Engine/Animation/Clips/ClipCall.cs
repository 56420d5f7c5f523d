namespace Engine;

/// <summary>A public method that a clip calls by name, at a time, on the components of the animator's object.</summary>
/// <param name="Argument">None, an int, a text or an object.</param>
public sealed record ClipCall(float Time, string Method, object? Argument = null)
{
    /// <summary>Calls every component that has such a method, and says whether there was one.</summary>
    internal bool TryMake(GameObject receiver)
    {
        using var components = new Scratch<Component>();
        bool wasReceived = false;
        foreach (Component component in receiver.GetComponents(components.List))
        {
            // A method need not take the argument.
            var taking = Argument is null ? null : Registry.FindMethod(component.GetType(), Method, Argument.GetType());
            var method = taking ?? Registry.FindMethod(component.GetType(), Method);
            if (method is null || component == null) continue;

            wasReceived = true;
            try { Registry.Call(method, component, taking is null ? [] : [Argument]); }
            catch (Exception failure) { Log.Exception(failure, component); }
        }
        return wasReceived;
    }
}
