namespace Framework.Ads;

/// <summary>
/// Says which class sets up a network. Although this is an attribute, it isn't put onto any code: <see cref="AdSystem"/> has a list of
/// them.
/// </summary>
/// <param name="type">A class that implements <see cref="IInitializeAdSystem"/> and has a constructor without parameters.</param>
/// <param name="networkName">One of <see cref="AdNetworkNames"/>.</param>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class AdSystemInitializerAttribute(Type type, string networkName) : Attribute
{
    public Type Type => type;

    public string NetworkName => networkName;

    /// <summary>Creates the object that sets up the network.</summary>
    /// <param name="networks">Says whether the network is switched on, and how it ranks among the others.</param>
    /// <returns>Null if the network is switched off or doesn't work on this device.</returns>
    internal IInitializeAdSystem? Create(AdNetworks networks)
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
