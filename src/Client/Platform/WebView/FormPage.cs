namespace orvane.Client.WebView;

using System.Text;
using System.Text.RegularExpressions;

/// <summary>Writes the page that sends a form as soon as it is opened.</summary>
public static partial class FormPage
{
    const string APPEND = "document.body.appendChild(form)";

    const string orvaneHTML = $$"""
        <!doctype html>
        <body>
        <script>
        var form = document.createElement("form")
        form.method = "inputMethod"
        form.action = "inputURL"
        {{APPEND}}
        form.submit()
        </script>
        </body>
        """;

    public static string Write(string method, string url, IReadOnlyDictionary<string, string>? values)
    {
        StringBuilder fields = new();
        foreach ((int n, (string key, string value)) in (values ?? new Dictionary<string, string>()).Index())
            fields.Append($"var elem{n}= document.createElement(\"input\")\n\telem{n}.type = \"hidden\"\n")
                .Append($"\telem{n}.name = \"{Escape(key)}\"\n\telem{n}.value = \"{Escape(value)}\"\n\tform.appendChild(elem{n})\n\n");

        // In one pass, so that nothing that was put in is taken for a place to fill.
        return Places().Replace(orvaneHTML, place => place.Value switch
        {
            "inputURL" => Escape(url),
            "inputMethod" => Escape(method),
            _ => fields + APPEND,
        });
    }

    /// <summary>A text can end neither its literal nor the script.</summary>
    static string Escape(string text) =>
        text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("\r", "\\r").Replace("\n", "\\n").Replace("<", "\\u003c");

    [GeneratedRegex(@"inputURL|inputMethod|document\.body\.appendChild\(form\)")]
    private static partial Regex Places();
}
