using Xunit.Abstractions;
using Xunit.Sdk;

namespace Support;

/// <summary>
/// Lets several processes share the tests of one project, as <c>./test</c> makes them do. Each test class is run by the process that comes
/// to it first, and skipped by the others: that process creates a file for the class in the folder that <c>TALLOWAY_CLAIMS</c> names.
/// Without such a folder, this process runs all tests.
/// </summary>
public sealed class FirstComeFirstServed : ITestCaseOrderer
{
    private static readonly string? _claims = Environment.GetEnvironmentVariable("TALLOWAY_CLAIMS");

    // The test runner calls this for one class at a time, just before it runs the class.
    public IEnumerable<T> OrderTestCases<T>(IEnumerable<T> testCases) where T : ITestCase
    {
        List<T> ofOneClass = [.. testCases];
        if (ofOneClass.Count == 0) return [];
        string testClass = ofOneClass[0].TestMethod.TestClass.Class.Name;
        return TryToClaim(testClass) ? ofOneClass : [];
    }

    /// <returns>False if another process has claimed the class already.</returns>
    private static bool TryToClaim(string testClass)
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
