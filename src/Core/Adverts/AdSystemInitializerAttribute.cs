namespace Framework.Ads;

/// <summary>
/// Says which class sets up an advert network. This is an attribute only by name: <see cref="AdSystem"/> has a list of such objects, and
/// none is put onto any code.
/// </summary>
/// <param name="type">A class that implements <see cref="IInitializeAdSystem"/> and has a constructor without parameters.</param>
/// <param name="networkName">One of <see cref="AdNetworkNames"/>.</param>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class AdSystemInitializerAttribute(Type type, string networkName) : Attribute
{
    public Type Type => type;

    public string NetworkName => networkName;

    /// <summary>Creates the object that sets up the network, if the network is switched on and works on this device.</summary>
    /// <param name="networks">Says whether the network is switched on, and how it ranks among the others.</param>
    /// <returns>Null if the network can't be used.</returns>
    internal IInitializeAdSystem? CreateIfUsable(AdNetworks networks)
    {
        if (!IsTypeValid() || !networks.GetAdEnabled(NetworkName)) return null;
        if (CreateInstance() is not { } installer) return null;
        if (installer is IValidateAdSystem validation && !validation.ShouldUse()) return null;
        installer.Priority = networks.GetAdPriority(NetworkName);
        installer.NetworkName = NetworkName;
        return installer;
    }

    private bool IsTypeValid()
    {
        if (Type.IsAbstract)
        {
            Log.Error($"Type {Type} passed to {nameof(AdSystemInitializerAttribute)} should not be abstract!");
            return false;
        }
        if (!Type.IsAssignableTo(typeof(IInitializeAdSystem)))
        {
            Log.Error($"Type {Type} passed to {nameof(AdSystemInitializerAttribute)} does not inherit {nameof(IInitializeAdSystem)}");
            return false;
        }
        return true;
    }

    private IInitializeAdSystem? CreateInstance()
    {
        try
        {
            return (IInitializeAdSystem)Activator.CreateInstance(Type)!;
        }
        catch (Exception failure) when (failure is MissingMethodException or System.Reflection.TargetInvocationException)
        {
            Log.Error($"{failure}");
            Log.Error($"Failed to create instance of {Type} make sure it have a parameterless constructor.");
            return null;
        }
    }
}
