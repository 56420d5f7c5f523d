namespace Desktop.Tests;

/// <summary>Tests the options of the program, and what it says if it can't start: always one line, with advice.</summary>
public sealed class LaunchTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Options_are_read_in_both_spellings() => Assert.Equal(
        new Options("my=saves", SystemLanguage.ChineseSimplified, new IntVector2(800, 600)),
        Options.Parse(["--saves=my=saves", "--language", "chinesesimplified", "--size", "800x600"]));

    [Theory]
    [InlineData("--saves", "put a folder after --saves")]
    [InlineData("--saves --size 800x600", "put a folder after --saves")]
    [InlineData("--language Polish", "Choose one of Arabic")]
    [InlineData("--room attic", "LivingRoom")]
    [InlineData("--size 800", "no window size")]
    [InlineData("--size 0x600", "no window size")]
    [InlineData("--size 800x99999999999", "no window size")]
    public void A_wrong_value_is_refused(string line, string advice) =>
        Assert.Contains(advice, Assert.Throws<LaunchException>(() => Options.Parse(line.Split(' '))).Message);

    [Theory]
    [InlineData("--help", "--saves FOLDER")]
    [InlineData("--plan=kitchen", "Fridge")]
    public void Help_and_plans_need_no_display(string option, string printed)
    {
        using var program = ChildProcess.StartBuilt(display: null, typeof(Launcher), option);
        Assert.Equal(0, program.WaitForExit());
        Assert.Contains(printed, program.Transcript);
    }

    [Fact]
    public void A_wrong_option_is_one_line() => AssertRefuses("See --help", ["--sound"]);

    [Fact]
    public void A_folder_that_cannot_be_written_is_one_line()
    {
        File.WriteAllText($"{_folder.Path}/file", "");
        AssertRefuses("Choose another folder", ["--saves", $"{_folder.Path}/file/saves"]);
    }

    [WindowFact]
    public void No_display_is_one_line() => AssertRefuses("set DISPLAY", ["--saves", _folder.Path]);

    [WindowFact]
    public void No_graphics_driver_is_one_line()
    {
        using var screen = new VirtualScreen(320, 200, hasOpenGL: false);
        AssertRefuses("graphics driver", ["--saves", _folder.Path], screen.Display);
    }

    [WindowFact]
    public void A_driver_that_refuses_the_shaders_is_one_line()
    {
        using var screen = new VirtualScreen(320, 200);
        // These settings make the driver behave like an old one.
        string[] oldDriver = ["MESA_GL_VERSION_OVERRIDE=3.3", "MESA_GLSL_VERSION_OVERRIDE=140"];
        string[] game = [ChildProcess.Dotnet, typeof(Launcher).Assembly.Location, "--saves", _folder.Path];
        using var program = new ChildProcess(screen.Display, "env", [.. oldDriver, .. game]);
        AssertRefuses("shaders", program);
    }

    /// <summary>Asserts that the game doesn't start, and prints only one line, which contains the advice.</summary>
    private static void AssertRefuses(string advice, string[] arguments, string? display = null)
    {
        using var program = ChildProcess.StartBuilt(display, typeof(Launcher), arguments);
        AssertRefuses(advice, program);
    }

    private static void AssertRefuses(string advice, ChildProcess program)
    {
        Assert.InRange(program.WaitForExit(), 1, 2);
        Assert.Contains(advice, Assert.Single(program.Errors));
        Assert.Empty(program.Output);
    }
}
