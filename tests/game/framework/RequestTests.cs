/*
 * Runs requests against a scripted connection that answers each with a connection error and
 * records it, so the tests can read off what was sent, how often and to which host. Tests that
 * look at a single request set Reattempts(1) to keep repeats out of the record. Mirrors are set
 * for a domain through the static Setup, and each test that does so uses a domain of its own.
 */
using Core.Common.Server;
using Engine.Net;

public sealed class RequestTests : GameFixture
{
    private readonly ScriptedHttp _http = new(request => new HttpResponse(request.Url, HttpResult.ConnectionError));

    public RequestTests() => Http.Current = _http;

    private IEnumerable<string> Hosts => _http.Requests.Select(request => request.Url.Host);

    [Fact]
    public void A_failing_request_is_sent_three_times_and_the_failure_is_the_answer()
    {
        var request = new Request("https://one.test/x");

        Assert.Equal(HttpResult.ConnectionError, request.Execute().Result.Result);
        Assert.Equal(["one.test", "one.test", "one.test"], Hosts);

        // The attempts are not given back: executing the same object again sends once more, 3 + 1
        // = 4.
        request.Execute();
        Assert.Equal(4, _http.Requests.Count);
    }

    [Fact]
    public void Each_failure_moves_all_requests_of_the_domain_to_its_next_mirror()
    {
        // The capital letter shows that domains are matched without regard to case.
        Request.Setup("Mirrored.test", ["a", "b", "c"]);

        new Request("https://mirrored.test:8080/x?y=1").Execute();
        new Request("https://mirrored.test/x").Execute();

        // The order of the mirrors is not fixed, hence the sorting. After three failures the
        // domain is back at the mirror it began with, so the second request repeats the first
        // one's order.
        Assert.Equal(["a", "b", "c"], Hosts.Take(3).Order());
        Assert.Equal(Hosts.Take(3), Hosts.Skip(3));
        // Only the host is exchanged. Each mirror name is one letter long, so the cut fits
        // whichever came first.
        Assert.Equal(":8080/x?y=1", _http.Requests[0].Url.ToString()["https://a".Length..]);
    }

    [Fact]
    public void A_domain_without_mirrors_is_asked_itself()
    {
        Request.Setup("lonely.test", []);
        new Request("https://lonely.test/").Reattempts(1).Execute();
        Assert.Equal(["lonely.test"], Hosts);
    }

    [Fact]
    public void Query_parameters_come_sorted_after_the_old_ones_and_escaped()
    {
        // Unescaped, the value of b would read as a further parameter c.
        new Request("https://one.test/?x=1").Parameter("b", "2&c=3").Parameter("a", "ä 1").Reattempts(1).Execute();

        Assert.Equal("?x=1&a=%C3%A4%201&b=2%26c%3D3", _http.Requests[0].Url.Query);
    }

    [Theory]
    [InlineData(true, "a=1", "application/x-www-form-urlencoded")]
    [InlineData(false, "body", "text/json")]
    public void A_post_sends_its_form_before_its_text(bool hasForm, string body, string contentType)
    {
        // In a POST a parameter goes into the body as a form and displaces both the text and the
        // content type set here.
        var request = new Request("https://one.test/").Method("POST").Data("body").ContentType("text/json").Reattempts(1);
        (hasForm ? request.Parameter("a", "1") : request).Execute();

        var sent = Assert.Single(_http.Requests);
        Assert.Equal(body, System.Text.Encoding.UTF8.GetString(sent.Body!));
        Assert.Equal(contentType, sent.Headers["Content-Type"]);
    }
}
