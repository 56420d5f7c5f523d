using System.Globalization;
using Content;
using LanguageLocalization;

namespace Desktop;

/// <summary>The options of the command line, which <see cref="HELP"/> explains. Those that were not given are null or false.</summary>
/// <param name="Plan">The place whose plan is to be printed.</param>
/// <param name="App">The identifier of a game of the family.</param>
/// <param name="IsCalled">Whether another game of the family has started this one.</param>
public sealed record Options(
    string? Saves = null, SystemLanguage? Language = null, IntVector2? Size = null, RoomDefinition? Room = null,
    PlaceDefinition? Plan = null, string? App = null, string? Host = null, bool IsDeveloper = false, bool IsCalled = false,
    bool WantsHelp = false)
{
    public const string HELP = """
        Talloway, a pretend-play game for children of three to nine.

        Options:
          --saves FOLDER    keep all that the game writes in this folder (default: your data folder)
          --language NAME   play in this language, such as German or Japanese (default: the system's)
          --size WxH        open a window of this size (default: 1365x768, or what fits the screen)
          --room NAME       go on from the main menu to this place, such as living-room
          --plan NAME       print what stands where in that place, and end
          --app NAME        play another game of the family, such as talloway.sea
          --host ADDRESS    hear of the family's games from this web address or folder (default: stay offline)
          --developer       open pages to test the game from, and to make the outside world fail
          --called          take the place of the game on the screen, or end if that is closed (games start each other so)
          --help            show this text

        The mouse is a finger, Escape goes back, F11 switches full screen on and off.
        """;

    private const int USAGE_ERROR_CODE = 2;

    /// <exception cref="LaunchException">An option or its value is wrong.</exception>
    public static Options Parse(IEnumerable<string> arguments)
    {
        var options = new Options();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var argument))
        {
            var parts = argument.Split('=', 2); // a value follows its option after "=", or as the next argument
            options = parts[0] switch
            {
                "--saves" => options with { Saves = TakeValue("a folder") },
                "--language" => options with { Language = ParseLanguage(TakeValue("a language")) },
                "--size" => options with { Size = ParseSize(TakeValue("a size")) },
                "--room" => options with { Room = ParseRoom(TakeValue("a room"), GameContent.Rooms) },
                "--plan" => options with { Plan = ParseRoom(TakeValue("a place"), GameContent.Rooms.OfType<PlaceDefinition>()) },
                "--app" => options with { App = ParseApp(TakeValue("a game")) },
                "--host" => options with { Host = ParseHost(TakeValue("a web address or a folder")) },
                "--developer" => options with { IsDeveloper = true },
                "--called" => options with { IsCalled = true },
                "--help" or "-h" => options with { WantsHelp = true },
                _ => throw UsageError($"there is no option '{argument}'. See --help for those there are."),
            };

            string TakeValue(string what)
            {
                string? value = parts.Length == 2 ? parts[1] : rest.TryDequeue(out var next) ? next : null;
                bool isMissing = string.IsNullOrEmpty(value) || value.StartsWith("--");
                return isMissing ? throw UsageError($"put {what} after {parts[0]}. See --help.") : value!;
            }
        }
        return options;
    }

    /// <summary>
    /// Returns the command line with which this game starts another of the family, so that both use the same saves and settings.
    /// </summary>
    public IEnumerable<string> ArgumentsFor(string app)
    {
        yield return $"--app={app}";
        yield return "--called";
        if (Saves is not null) yield return $"--saves={Path.GetFullPath(Saves)}";
        if (Language is not null) yield return $"--language={Language}";
        if (Host is not null) yield return $"--host={Host}";
        if (IsDeveloper) yield return "--developer";
    }

    private static string ParseHost(string text)
    {
        if (WebTransport.IsWebAddress(text)) return text;
        return Directory.Exists(text) ? Path.GetFullPath(text) : throw UsageError($"'{text}' is neither a web address nor a folder.");
    }

    private static string ParseApp(string text)
    {
        IReadOnlyCollection<string> apps = AppList.Installed;
        return apps.Contains(text) ? text : throw UsageError($"there is no game '{text}'. Choose one of {string.Join(", ", apps)}.");
    }

    private static SystemLanguage ParseLanguage(string text)
    {
        var translated = Array.FindAll(Enum.GetValues<SystemLanguage>(), language => Localization.FindLanguage(language) is not null);
        var index = Array.FindIndex(translated, language => language.ToString().Equals(text, StringComparison.OrdinalIgnoreCase));
        return index >= 0
            ? translated[index]
            : throw UsageError($"the game doesn't speak '{text}'. Choose one of {string.Join(", ", translated)}.");
    }

    /// <summary>Finds a room by its folder. Capitals, hyphens and the like don't matter: "living-room" finds LivingRoom.</summary>
    private static T ParseRoom<T>(string text, IEnumerable<T> rooms) where T : RoomDefinition
    {
        var name = string.Concat(text.Where(char.IsLetterOrDigit));
        return rooms.FirstOrDefault(room => room.Folder.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw UsageError($"there is no room '{text}'. Choose one of {string.Join(", ", rooms.Select(room => room.Folder))}.");
    }

    private static IntVector2 ParseSize(string text)
    {
        IntVector2 size = text.Split('x', 'X') is [var width, var height] ? new(ParseNumber(width), ParseNumber(height)) : default;
        if (GameWindow.ClampSize(size) == size) return size;

        IntVector2 smallest = GameWindow.SmallestSize;
        IntVector2 largest = GameWindow.LargestSize;
        throw UsageError($"'{text}' is no window size. Give one from {smallest.X}x{smallest.Y} to {largest.X}x{largest.Y}.");

        static int ParseNumber(string digits) =>
            int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    private static LaunchException UsageError(string message) => new(message, USAGE_ERROR_CODE);
}
