/*
 * Turns what the snapshot page asks for into HTTP requests against one base address. List, Upload
 * and Delete each build a request and pass it to Send, which waits for the answer and throws
 * unless it succeeded, so callers have to catch.
 */
using Core.Common.Server;
using Engine.Net;
using Newtonsoft.Json;

namespace Core.SnapshotSaviour;

/// <summary>What the server understands.</summary>
internal sealed class SnapshotServer(string url)
{
    // Saved games are large, and developers have bad networks too.
    private const int Patience = 60;

    public async Flow<List<Snapshot>> List()
    {
        var answer = await Send(new Request(url + "/api/v2/prefabs"));
        // A body of null gives an empty list, and null entries are dropped, so the result holds
        // only real snapshots.
        return [.. (JsonConvert.DeserializeObject<List<Snapshot?>>(answer.Text) ?? []).OfType<Snapshot>()];
    }

    /// <summary>Adds a snapshot, or puts it in the place of the one with this id.</summary>
    public Flow Upload(Snapshot snapshot, string id) => Send(
        new Request(url + (id == "" ? "/api/v2/prefabs" : $"/api/v1/prefabs/{Uri.EscapeDataString(id)}"))
            .Method("POST")
            .ContentType("application/json")
            .Data(JsonConvert.SerializeObject(new
            {
                name = snapshot.Name,
                version = snapshot.Version,
                environment = snapshot.Environment,
                data = snapshot.Data,
                tags = snapshot.Tags,
            })));

    public Flow Delete(string id) => Send(new Request($"{url}/api/v2/prefabs/{Uri.EscapeDataString(id)}").Method("DELETE"));

    private static async Flow<HttpResponse> Send(Request request)
    {
        var answer = await request.Timeout(Patience).Execute();
        Log.Info($"[Snapshots] Snapshot request: {answer.Url}");
        // A success that still carries error text counts as a failure too.
        return answer is { Result: HttpResult.Success, Error: "" } ? answer : throw new HttpRequestException(answer.Error);
    }
}
