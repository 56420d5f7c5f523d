/*
 * Looks up types, methods and members by name through Registry, and expects null or false for
 * whatever isn't the game's own.
 */
namespace Engine.Tests;

/// <summary>Tests how names in saved files lead to types and methods, and that they lead only to those of the game.</summary>
public class RegistryTests : GameTest
{
    /// <summary>
    /// A short widens to int. A long doesn't fit into int, so it goes to float, and a string fits
    /// only object.
    /// </summary>
    [Theory]
    [InlineData(typeof(int), "int")]
    [InlineData(typeof(short), "int")]
    [InlineData(typeof(long), "float")]
    [InlineData(typeof(Transform), "component")]
    [InlineData(typeof(string), "object")]
    public void The_most_specific_overload_is_found(Type argument, string expected)
    {
        // For a class the value is null, so only the type given to FindMethod can decide between
        // the overloads.
        object? value = argument.IsValueType ? Activator.CreateInstance(argument) : null;

        Assert.Equal(expected, Registry.Call(Registry.FindMethod(typeof(Target), "Take", argument)!, new Target(), [value]));
    }

    [Fact]
    public void No_name_leads_out_of_the_game()
    {
        Assert.Null(Registry.FindMethod(typeof(Target), nameof(GetType)));
        Assert.Null(Registry.FindMethod(typeof(Type), "get_Assembly"));
        // This method exists with just this parameter, so null means that its class is out of
        // reach.
        Assert.Null(Registry.FindMethod(typeof(LocalFileSystem), nameof(LocalFileSystem.DeleteFile), typeof(string)));
        Assert.Null(Registry.FindType("System.Diagnostics.Process"));
        Assert.False(Registry.TryRead(typeof(Target), "Assembly", out _));
        // Upper and lower case don't matter in a type's name.
        Assert.Equal(typeof(Transform), Registry.FindType("engine.transform"));
    }

    /// <summary>Has a method with several overloads.</summary>
    public class Target : DataAsset
    {
        public string Take(object value) => "object";

        public string Take(float value) => "float";

        public string Take(int value) => "int";

        public string Take(Component value) => "component";
    }
}
