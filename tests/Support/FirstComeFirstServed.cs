using Xunit.Abstractions;
using Xunit.Sdk;

namespace Support;

/// <summary>
/// Lets several processes run one project, as <c>./test</c> has them do: each class is run by the process that comes to it
/// first, and passed over by the others. They agree through the folder that <c>TALLOWAY_CLAIMS</c> names; without one,
/// all is run here.
/// </summary>
public sealed class FirstComeFirstServed : ITestCaseOrderer
{
    private static readonly string? _claims = Environment.GetEnvironmentVariable("TALLOWAY_CLAIMS");

    // Asked for one class at a time, just before that class is run.
    public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> testCases) where T : ITestCase
    {
        List<T> ofOneClass = [.. testCases];
        return ofOneClass is [var first, ..] && Claim(first.TestMethod.TestClass.Class.Name) ? ofOneClass : [];
    }

    private static bool Claim(string testClass)
    {
        if (_claims is null) return true;

        string claim = Path.Combine(_claims, testClass);
        try
        {
            File.Open(claim, FileMode.CreateNew, FileAccess.Write).Dispose();
            return true;
        }
        catch (IOException) when (File.Exists(claim))
        {
            return false;
        }
    }
}
