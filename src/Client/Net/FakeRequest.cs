namespace Keltro.Net;

using System.Collections;
using Keltro.Net.Client;

/// <summary>A request that nobody sends: it delivers what a test scene has prepared.</summary>
public class FakeRequest<T> : IRequest<T> where T : ClientResponse, new()
{
    T? loadedData;

    public T? data { get; private set; }

    public bool isDone => data is not null;

    public bool isSuccess => data is { isSuccess: true, ret: 0 };

    public void LoadResponse(T? response) => loadedData = response;

    /// <summary>Delivers. Whatever was prepared counts as a success; with nothing prepared it fails, so that nobody waits for ever.</summary>
    public void UpdateData()
    {
        data = loadedData ?? new T { error = $"The test scene has prepared no {typeof(T).Name}." };
        data.isSuccess = loadedData is not null;
        data.ret = 0;
    }

    public IEnumerator WaitForResponse()
    {
        while (data is null)
            yield return null;
    }
}
