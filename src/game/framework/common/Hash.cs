using System.Security.Cryptography;
using System.Text;

namespace Core.Common;

public static class Hash
{
    /// <summary>A digest that servers compare; it protects nothing.</summary>
    public static string Compute(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
