using System.Reflection;
using Framework.Extensions;

namespace Framework.Actions;

// How the properties are read from a component. A condition fails if the object lacks that component, or if there is nothing to read. Two
// kinds of questions differ: Presence asks for the component itself, and a missing text counts as different from every text.
//
// Take for example Flag<FoodItem>("food_burned", it => it.isBurned), and the saved line "target food_burned is x". The question's test
// looks for a FoodItem on the target, reads isBurned, and lets the line compare it. Besides the answer, the test returns the transform of
// the component that was found, with which content can go on.
public static partial class When
{
    /// <summary>Where a component is looked for: on the object itself, above it or below it.</summary>
    private enum Search { Own, Up, OwnThenUp, OwnThenDown }

    /// <summary>All questions. Each field of this class that holds one becomes a word of the saved language.</summary>
    internal static IEnumerable<Question> All => typeof(When)
        .GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        .Select(declared => declared.GetValue(null))
        .OfType<Question>();

    private static EnvironmentManager? Environment => ManagerRunner.Find<EnvironmentManager>();

    /// <summary>Asks whether there is such a component. Without one, "is_not" holds.</summary>
    private static FlagQuestion Presence<T>(string name, Search search = Search.Own) where T : Component => new()
    {
        Name = name,
        Test = (subject, line, ref result) => RawConditions.CompareObject(Find<T>(subject, search, out result), line.Comparison),
    };

    // These ask about a value of a component. If the function returns null, the condition fails, except for a text.

    private static FlagQuestion Flag<T>(string name, Func<T, bool?> read, Search search = Search.Own) where T : Component =>
        new() { Name = name, Test = On<T>((it, line) => read(it) is { } flag && line.Compare(flag), search) };

    private static TextQuestion Text<T>(string name, Func<T, string?> read) where T : Component =>
        new() { Name = name, Test = On<T>((it, line) => line.Compare(read(it))) };

    private static NumberQuestion<int> Number<T>(string name, Func<T, int?> read) where T : Component =>
        new() { Name = name, Test = On<T>((it, line) => read(it) is { } number && line.Compare(number)) };

    private static NumberQuestion<float> Decimal<T>(string name, Func<T, float?> read) where T : Component =>
        new() { Name = name, Test = On<T>((it, line) => read(it) is { } number && line.Compare(number)) };

    private static ColorQuestion Colour<T>(string name, Func<T, Color?> read) where T : Component =>
        new() { Name = name, Test = On<T>((it, line) => read(it) is { } color && line.Compare(color)) };

    /// <summary>Asks about an enumeration of a person, such as the age.</summary>
    private static ChoiceQuestion<T> Trait<T>(string name, Func<CharacterBase, int> read) where T : struct, Enum =>
        new() { Name = name, Test = On<CharacterBase>((it, line) => line.CompareChoice(read(it)), Search.OwnThenUp) };

    private static FlagQuestion BodyState(string name, CharacterState state) =>
        Flag<CharacterBase>(name, it => it.state == state, Search.OwnThenUp);

    /// <summary>Asks about one of the values in a data holder, such as <see cref="DataHolderInt"/>. The line says which.</summary>
    private static TQuestion Held<TQuestion, T>(string name, Func<T?, ConditionLine, bool> compare)
        where TQuestion : Question, new() =>
        new() { Name = name, Test = On<DataHolderBase<T>>((holder, line) => compare(holder.GetValue(line.Index), line)) };

    /// <summary>Makes a test that looks for a component, and fails if there is none.</summary>
    private static ConditionTest On<T>(Func<T, ConditionLine, bool> test, Search search = Search.Own) where T : Component =>
        (subject, line, ref result) => Find<T>(subject, search, out result) is { } found && test(found, line);

    private static T? Find<T>(GameObject subject, Search search, out Transform result) where T : Component =>
        RawConditions.GetComponent<T>(
            subject,
            out result,
            inParent: search is Search.Up or Search.OwnThenUp,
            inChildren: search is Search.OwnThenDown,
            onSelf: search is not Search.Up);

    private static Color? StartColor(Transform subject)
    {
        ParticleSystem? generated = subject.GetComponent<ParticleSystemEntity>()?.GeneratedParticleSystem;
        ParticleSystem? particles = generated ?? subject.GetComponent<ParticleSystem>();
        return particles?.Main.StartColor.First;
    }

    /// <summary>Compares the name of each of a socket's tags. One that passes is enough.</summary>
    private static bool AnyTagPasses(Socket socket, ConditionLine line)
    {
        foreach (SocketTag? tag in socket.tags ?? [])
        {
            if (line.Compare(tag.OrNone()?.Name)) return true;
        }
        return false;
    }

    private static bool? ShowsCondiment(FoodItem food) =>
        Array.Exists(food.condiments ?? [], condiment => condiment?.spriteRenderer.OrNone()?.IsEnabled == true);

    /// <summary>
    /// Finds the first component that gives an object a behaviour of the game. The engine's own, such as colliders, don't count.
    /// </summary>
    private static Behaviour? FirstScript(Transform subject)
    {
        using var found = new PooledList<Behaviour>();
        return subject.GetComponents(found.List).Find(script => script.GetType().Assembly != typeof(Behaviour).Assembly);
    }
}
