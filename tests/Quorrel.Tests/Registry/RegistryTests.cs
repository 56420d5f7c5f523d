using static Quorrel.SerializationMappings;

namespace Quorrel.Tests;

/// <summary>Tests the registry, which knows how the objects of each type are saved and loaded. Files name a type by its id.</summary>
public class RegistryTests : GameTest
{
    public RegistryTests() => InitializeAsync().Wait();

    [Theory]
    [InlineData("", 23)]
    [InlineData("abc", 781547)]
    [InlineData("enabledBoolean", 509938046)]
    public void The_string_hash_never_changes(string text, int hash) => Assert.Equal(hash, text.GetInt32Hash());

    [Fact]
    public void Type_ids_never_change_and_only_public_definitions_have_one()
    {
        Assert.Equal(-1544945657027988060, "CoreFramework.Core.Room".GetInt64Hash());
        Assert.Equal(1218669009330112466, typeof(Object).GetTypeID());
        Assert.Equal(-8329769610208373283, typeof(Vector2).GetTypeID());
        Assert.Equal(typeof(List<>), TypeExtensions.GetTypeFromID(typeof(List<>).GetTypeID()));
        Assert.Equal((0, 0), (typeof(List<int>).GetTypeID(), typeof(Faulty).GetTypeID())); // 0 stands for none
        Assert.Null(TypeExtensions.GetTypeFromID(0));
    }

    [Theory]
    [InlineData(typeof(GameObject), typeof(GameObjectProvider))]
    [InlineData(typeof(Toy), typeof(ComponentProvider))]
    [InlineData(typeof(ToyTag), typeof(ScriptableObjectProvider))]
    [InlineData(typeof(Sprite), typeof(SpriteProvider))]
    [InlineData(typeof(Material), typeof(MaterialProvider))]
    [InlineData(typeof(Font), typeof(NonSerializableObjectsProvider))]
    [InlineData(typeof(PhysicsMaterial2D), typeof(DefaultInstanceProvider))]
    public void A_type_gets_the_provider_of_lowest_order(Type type, Type provider) =>
        Assert.IsType(provider, GetObjectSerializer(type)!.InstanceProvider);

    [Fact]
    public void The_first_registration_wins_and_a_late_one_is_refused()
    {
        Assert.NotNull(GetObjectSerializer(typeof(GameObject))!.SerializeDelegate);

        RegisterProviderOnlyType(typeof(string));
        Assert.Null(GetObjectSerializer(typeof(string)));
        Assert.Contains(Logged, line => line.Message.StartsWith("Cannot register serialize method now"));
    }

    [Fact]
    public void Cache_methods_run_last_and_missing_methods_are_only_logged()
    {
        SerializerScan.Register([typeof(Caching), typeof(Nameless), typeof(Faulty)]);

        Assert.Equal(["register", "faulty", "cache"], Logged.Where(line => !line.IsFailure).Select(line => line.Message));
        ExpectError("No Initialize method name for " + typeof(Nameless));
        ExpectError("No Cache method for " + typeof(Faulty));
    }

    [Fact]
    public void Only_public_concrete_types_can_have_a_serializer()
    {
        Type?[] refused = [null, typeof(int), typeof(string), typeof(List<int>), typeof(Stream), typeof(Action), typeof(Faulty)];
        Assert.All(refused, type => Assert.False(type.CanGenerateSerializer()));
        Assert.True(typeof(Toy).CanGenerateSerializer());

        Assert.Equal("Quorrel_Tests_RegistryTests_Faulty", typeof(Faulty).FullNameSafeFormat());
        Assert.Equal("Dictionary__System_Int32_System_String", typeof(Dictionary<int, string>).FullNameSafeFormat());
    }

    /// <summary>Names both methods that the registry may call.</summary>
    [SerializerClass(nameof(Register), nameof(Cache))]
    private static class Caching
    {
        private static void Register() => Debug.LogInfo("register");

        private static void Cache() => Debug.LogInfo("cache");
    }

    /// <summary>Names no method.</summary>
    [SerializerClass(null)]
    private static class Nameless;

    /// <summary>Names a method that doesn't exist.</summary>
    [SerializerClass(nameof(Register), "Missing")]
    private sealed class Faulty
    {
        private static void Register() => Debug.LogInfo("faulty");
    }
}
