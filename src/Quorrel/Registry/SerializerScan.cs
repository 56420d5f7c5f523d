using System.Reflection;
using Quorrel.Extensions;

namespace Quorrel;

/// <summary>
/// Fills the registry of saved types: finds the classes that are marked with <see cref="SerializerClassAttribute"/>, and calls the methods
/// by which they register. Also finds the instance providers, which find or create objects on a load.
/// </summary>
internal static class SerializerScan
{
    /// <summary>
    /// Returns all public types of the assemblies that are marked with <see cref="AssemblyContainSerializersAttribute"/>.
    /// </summary>
    public static Type[] FindCandidates() =>
    [
        .. ProcessAssemblies.Loaded()
            .Where(assembly => assembly.IsDefined(typeof(AssemblyContainSerializersAttribute)))
            .SelectMany(assembly => assembly.GetExportedTypes()),
    ];

    /// <summary>Creates one provider of each kind. Those with the lowest order come first.</summary>
    public static List<InstanceProvider> CreateProviders(IEnumerable<Type> candidates) =>
    [
        .. candidates
            .Where(type => type.IsSubclassOf(typeof(InstanceProvider)) && !type.IsAbstract)
            .Select(type => (InstanceProvider)Activator.CreateInstance(type)!)
            .OrderBy(provider => provider.Order),
    ];

    /// <summary>Lets all classes register their types, and then calls their cache methods, which can look up any registered type.</summary>
    public static void Register(IEnumerable<Type> candidates)
    {
        var cacheMethods = new List<MethodInfo>();
        foreach (Type type in candidates)
        {
            if (FieldInfoExtension.GetCustomAttribute<SerializerClassAttribute>(type, inherit: true) is not { } mark) continue;

            if (mark.MethodName is null) Debug.LogError("No Initialize method name for " + type);
            else if (FindMethod(type, mark.MethodName) is { } register) Call(register);
            else Debug.LogError("No Initialize method for " + type);

            if (mark.InitializeCacheMethod is null) continue;
            if (FindMethod(type, mark.InitializeCacheMethod) is { } cacheMethod) cacheMethods.Add(cacheMethod);
            else Debug.LogError("No Cache method for " + type + " was found even if there is one defined!");
        }
        cacheMethods.ForEach(Call);
    }

    private static MethodInfo? FindMethod(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, []);

    private static void Call(MethodInfo method) => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null);
}
