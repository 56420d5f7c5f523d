namespace Framework.Ads;

/// <summary>Names the class that sets up a network.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class AdSystemInitializerAttribute(Type type, string networkName) : Attribute
{
    public Type Type => type;

    public string NetworkName => networkName;

    /// <summary>None if the network is off, or cannot be used here.</summary>
    internal IInitializeAdSystem? Create(AdNetworks networks)
    {
        if (Type.IsAbstract)
        {
            Log.Error($"Type {Type} passed to {nameof(AdSystemInitializerAttribute)} should not be abstract!");
            return null;
        }
        if (!Type.IsAssignableTo(typeof(IInitializeAdSystem)))
        {
            Log.Error($"Type {Type} passed to {nameof(AdSystemInitializerAttribute)} does not inherit {nameof(IInitializeAdSystem)}");
            return null;
        }
        if (!networks.GetAdEnabled(NetworkName)) return null;

        IInitializeAdSystem installer;
        try
        {
            installer = (IInitializeAdSystem)Activator.CreateInstance(Type)!;
        }
        catch (Exception failure) when (failure is MissingMethodException or System.Reflection.TargetInvocationException)
        {
            Log.Error($"{failure}");
            Log.Error($"Failed to create instance of {Type} make sure it have a parameterless constructor.");
            return null;
        }
        if (installer is IValidateAdSystem choosy && !choosy.ShouldUse()) return null;
        installer.Priority = networks.GetAdPriority(NetworkName);
        installer.NetworkName = NetworkName;
        return installer;
    }
}
