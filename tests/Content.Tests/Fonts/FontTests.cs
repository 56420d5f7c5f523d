using System.Text;

namespace Content.Tests;

public class FontTests : GameTest
{
    [Theory]
    [InlineData("Größe, ¿qué? Œuf, blåbær, așteaptă, İyi günler — “$1.25” € 12:30")]
    [InlineData("Привет, ёжик! Καλημέρα")]
    [InlineData("こんにちは、ゲームで遊ぼう！")]
    [InlineData("안녕하세요")]
    [InlineData("欢迎来玩游戏。歡迎來玩遊戲。")]
    [InlineData("\uFE8E\uFE92\uFEA3\uFEAE\uFEE3 \uFEFB\u064E؟ ٣")] // Arabic, in the joined forms of its letters
    [InlineData("שָׁלוֹם")]
    [InlineData("สวัสดี")]
    [InlineData("★ ♪ →\n\t\u200F")] // signs, and characters that draw nothing
    public void Every_script_of_the_game_is_covered(string text) =>
        Assert.All(text.EnumerateRunes(), character => Assert.True(Fonts.Regular.Value.Covers(character)));

    [Fact]
    public void A_face_is_opened_only_for_a_character_of_its_own_scripts()
    {
        var emoji = new Rune(0x1F600);
        Font font = Fonts.Regular;
        Assert.DoesNotContain(font.Faces, face => face.IsOpen);

        Assert.True(font.Covers("Hello, 123"));
        Assert.False(font.Covers(emoji)); // no face has it, so none is opened for it
        Assert.Single(font.Faces, face => face.IsOpen);

        Assert.True(font.Covers("안녕"));
        Assert.Equal(2, font.Faces.Count(face => face.IsOpen));
    }
}
