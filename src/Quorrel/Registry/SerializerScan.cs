using System.Reflection;
using Quorrel.Extensions;

namespace Quorrel;

/// <summary>Finds the providers and serializer classes of the marked assemblies, and lets the classes register.</summary>
internal static class SerializerScan
{
    public static Type[] Candidates() =>
    [
        .. ProcessAssemblies.Loaded()
            .Where(assembly => assembly.IsDefined(typeof(AssemblyContainSerializersAttribute)))
            .SelectMany(assembly => assembly.GetExportedTypes()),
    ];

    /// <summary>One of each provider, the lowest order first.</summary>
    public static List<InstanceProvider> CreateProviders(IEnumerable<Type> candidates) =>
    [
        .. candidates
            .Where(type => type.IsSubclassOf(typeof(InstanceProvider)) && !type.IsAbstract)
            .Select(type => (InstanceProvider)Activator.CreateInstance(type)!)
            .OrderBy(provider => provider.Order),
    ];

    /// <summary>Calls every registration method, and then every cache method.</summary>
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
            if (FindMethod(type, mark.InitializeCacheMethod) is { } cache) cacheMethods.Add(cache);
            else Debug.LogError("No Cache method for " + type + " was found even if there is one defined!");
        }
        cacheMethods.ForEach(Call);
    }

    private static MethodInfo? FindMethod(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, []);

    private static void Call(MethodInfo method) => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null);
}
