using Framework.Extensions;

namespace Core.Tests;

/// <summary>Writes down what wiring does, in a holder of texts: so it is saved with the room, as the wiring is.</summary>
public static class Diary
{
    public static TEvent WritesIn<TEvent>(this TEvent wired, DataHolderString diary, string entry)
        where TEvent : FrameworkEventBase => wired.WireCall(() => diary.AddValue(entry, -1));

    public static string Read(this DataHolderString diary) => string.Join(' ', diary.values);
}
