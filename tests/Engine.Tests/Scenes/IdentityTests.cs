using System.Security.Cryptography;
using System.Text;

namespace Engine.Tests;

/// <summary>Tests the identities that are made from names.</summary>
public class IdentityTests
{
    [Fact]
    public void A_names_identity_is_the_start_of_its_hash_however_long_it_is()
    {
        // The hash works on blocks of 64 bytes, of which the last has 9 of its own. So these lengths are around its limits.
        foreach (int bytes in new int[] { 0, 3, 55, 56, 63, 64, 119, 120, 300 })
        {
            string name = new('ü', bytes / 2); // each ü has two bytes
            if (bytes % 2 == 1) name += "x";
            Guid expected = new(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 16));
            Assert.Equal(expected, CrossSceneIdentifier.IdentityOf(name));
        }
    }
}
