namespace Engine;

/// <summary>
/// A call that an animation clip makes at a certain time, such as the sound of a step. It calls a public method by name, on all components
/// of the animator's object that have one.
/// </summary>
/// <param name="Time">Seconds since the clip or its loop began.</param>
/// <param name="Argument">An int, a string or an object. Null for a method without a parameter.</param>
public sealed record ClipCall(float Time, string Method, object? Argument = null)
{
    /// <summary>Makes the call. Returns false if no component has a fitting method.</summary>
    internal bool TryMake(GameObject receiver)
    {
        using var components = new PooledList<Component>(); // a list that is used again, so that no memory is allocated
        bool wasReceived = false;
        foreach (Component component in receiver.GetComponents(components.List))
        {
            // A method without a parameter will do as well, even if there is an argument.
            Type type = component.GetType();
            var methodWithArgument = Argument is null ? null : Registry.FindMethod(type, Method, Argument.GetType());
            var method = methodWithArgument ?? Registry.FindMethod(type, Method);
            bool wasDestroyed = component == null; // by one of the calls before
            if (method is null || wasDestroyed) continue;

            wasReceived = true;
            try { Registry.Call(method, component, methodWithArgument is null ? [] : [Argument]); }
            catch (Exception failure) { Log.Exception(failure, component); }
        }
        return wasReceived;
    }
}
