namespace Core.Tests;

/// <summary>
/// An <see cref="Interogation"/> is a list of methods that answer a question, such as whether a thing may be taken. Those with a lower
/// number are asked first.
/// </summary>
public class InterogationTests
{
    [Fact]
    public void A_veto_list_asks_each_predicate_once_in_order_and_stops_when_it_knows()
    {
        var asked = new List<string>();
        bool Answer(string name, bool answer)
        {
            asked.Add(name);
            return answer;
        }
        bool Yes() => Answer("yes", true);
        bool No() => Answer("no", false);
        var veto = new Interogation();
        Assert.Equal((true, true, false, false), (veto.AllTrue(), veto.AllFalse(), veto.AnyTrue(), veto.AnyFalse()));

        veto.AddListener(Yes, 10);
        veto += No;
        veto += Yes;
        Assert.False(veto.AllTrue());
        Assert.True(veto.AnyTrue());
        Assert.Equal(["no", "no", "yes"], asked);

        veto -= No;
        Assert.True(veto.AllTrue());
    }
}
