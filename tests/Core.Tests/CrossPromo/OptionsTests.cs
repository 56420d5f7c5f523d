namespace Core.Tests;

/// <summary>
/// A web host describes the games that are promoted, and sets options for them. Some options have several values, of which each
/// installation keeps to one.
/// </summary>
public class OptionsTests : FrameworkTest
{
    [Fact]
    public void A_key_is_looked_up_by_the_kind_of_option_asked_for()
    {
        var group = Json.Read<GamesGroup>("""
            {
                "BooleanOptions": [{ "Key": "icon", "Value": true }],
                "StringOptions": [{ "Key": "icon", "Value": "text" }],
                "ABBooleanOptions": [{ "Key": "several" }],
                "Unknown": 3
            }
            """);

        Assert.True(group.TryGetProperty("icon", out DynamicProperty? first));
        Assert.IsType<StringDynamicProperty>(first);
        Assert.True(group.TryGetProperty("icon", out BooleanDynamicProperty? flag) && flag.Value);
        Assert.False(group.TryGetProperty("several", out BooleanDynamicProperty? _));
        Assert.False(group.TryGetProperty("Icon", out DynamicProperty? _));
    }

    // The weights are laid end to end. The value is the one on which the sum of offset and identifier falls, counted from 0 again after 1.
    [Theory]
    [InlineData(0.7, 0.5, "1 1 2", 0)]
    [InlineData(0.7, 0.95, "1 1 2", 2)]
    [InlineData(0.5, 0.5, "1 1 2", 2)] // exactly at the end of its share
    [InlineData(0.3, 0.9, "0 0 0", 0)]
    [InlineData(2.5, 0.1, "1 1 2", 2)] // beyond all shares
    public void An_install_sees_the_value_that_its_share_falls_on(double offset, double identifier, string weights, int expected)
    {
        var option = new ABTextureAssetDynamicProperty { Offset = offset };
        option.Values = [.. weights.Split(' ').Select(weight => new ABTextureAssetDynamicProperty.Entry { Weight = int.Parse(weight) })];

        Assert.Same(option.Values[expected], option.GetEntry(identifier, out int index));
        Assert.Equal(expected, index);
    }

    [Fact]
    public void Endless_lists_are_cut()
    {
        string group = $$"""{ "Items": [{{Endless("{}")}}] }""";
        string document = $$"""{ "Groups": [{{Endless(group)}}] }""";
        File.WriteAllText($"{Device.Folders.TemporaryCache}/lists.json", document);
        var tracker = new CrossPromoConfigTracker(new DirectoryFileClient { BasePath = Device.Folders.TemporaryCache });
        CrossPromoConfiguration cut = Finish(tracker.UpdateConfigAsync("lists.json"))!;
        Assert.Equal(30, cut.Groups.Count);
        Assert.All(cut.Groups, group => Assert.Equal(200, group.Items.Count));

        static string Endless(string entry) => string.Join(',', Enumerable.Repeat(entry, 300));
    }

    [Fact]
    public void An_install_keeps_its_share()
    {
        Preferences.SetInt("CrossPromoABIdentifier", int.MaxValue / 4);
        Assert.Equal(0.25, CrossPromoUtils.ABIdentifier, 6);
    }

    [Fact]
    public void A_picture_without_values_is_not_found()
    {
        var game = new GameInfo { ABAssetOptions = [new() { Key = "game_icon" }] };
        Assert.False(game.TryGetIcon(out _, out _, out _));
    }

    [Theory]
    [InlineData(true, "N1 N2 A C B")]
    [InlineData(false, "A B N1 C N2")]
    public void New_games_come_first_if_the_group_says_so(bool isOn, string expected)
    {
        var group = new GamesGroup { BooleanOptions = [new() { Key = "order_new", Value = isOn }] };
        string[] games = ["A", "B", "N1", "C", "N2"];
        group.CheckOrder(games, "order_new", shouldBeFirst: game => game[0] == 'N');
        Assert.Equal(expected, string.Join(' ', games));
    }
}
